using SkiaSharp;
static class ContactSheet { public static int Draw(string content, string image, string[] words) => 0; }
