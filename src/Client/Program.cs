GameLoop.Reset();
using var window = GameWindow.OpenPortrait("Vael Fleet");
_ = new WindowInput(window);
using var sound = new SoundDevice(window);
return MainLoop.Run(window);
