using SDL;
using static SDL.SDL3;

/// <summary>Reads and writes PNG pictures.</summary>
public static unsafe class PngFile
{
    public static Bitmap Read(ReadOnlySpan<byte> png)
    {
        fixed (byte* data = png)
        {
            var read = SDL_LoadPNG_IO(SDL_IOFromConstMem((nint)data, (nuint)png.Length), true);
            if (read == null)
                throw new InvalidDataException($"no PNG picture: {SDL_GetError()}");
            var plain = SDL_ConvertSurface(read, SDL_PixelFormat.SDL_PIXELFORMAT_ABGR8888);
            SDL_DestroySurface(read);
            var pixels = new byte[plain->w * plain->h * 4];
            for (var y = 0; y < plain->h; y++)
                new ReadOnlySpan<byte>((byte*)plain->pixels + y * plain->pitch, plain->w * 4).CopyTo(pixels.AsSpan(y * plain->w * 4));
            var picture = new Bitmap(plain->w, plain->h, pixels);
            SDL_DestroySurface(plain);
            return picture;
        }
    }

    public static void Write(Bitmap picture, string path)
    {
        fixed (byte* data = picture.pixels)
        {
            var surface = SDL_CreateSurfaceFrom(picture.width, picture.height, SDL_PixelFormat.SDL_PIXELFORMAT_ABGR8888, (nint)data, picture.width * 4);
            var isSaved = SDL_SavePNG(surface, path);
            SDL_DestroySurface(surface);
            if (!isSaved)
                throw new IOException($"{path}: {SDL_GetError()}");
        }
    }
}
