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
            if (read->format != SDL_PixelFormat.SDL_PIXELFORMAT_ABGR8888)
            {
                var other = read;
                read = SDL_ConvertSurface(other, SDL_PixelFormat.SDL_PIXELFORMAT_ABGR8888);
                SDL_DestroySurface(other);
            }

            var (width, height) = (read->w, read->h);
            var pixels = GC.AllocateUninitializedArray<byte>(width * height * 4);
            for (var y = 0; y < height; y++)
                new ReadOnlySpan<byte>((byte*)read->pixels + y * read->pitch, width * 4).CopyTo(pixels.AsSpan(y * width * 4));
            SDL_DestroySurface(read);
            return new Bitmap(width, height, pixels);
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
