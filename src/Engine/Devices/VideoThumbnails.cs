using Engine.Drawing;
using Engine.Loop;

namespace Engine.Devices;

/// <summary>Makes still pictures of video files. A desktop has no video decoder, so it makes none.</summary>
public static class VideoThumbnails
{
    private static readonly ProcessValue<Func<string, int, RawPicture?>?> s_decoder = new(null);

    /// <summary>Given a path and the largest side in pixels; null unless a host or a test sets one.</summary>
    public static Func<string, int, RawPicture?>? Decoder
    {
        get => s_decoder.Value;
        set => s_decoder.Value = value;
    }

    /// <summary>Null when no picture can be made.</summary>
    public static RawPicture? Make(string path, int largestSide) => Decoder?.Invoke(path, largestSide);
}
