using Engine.Drawing;
using Engine.Loop;

namespace Engine.Devices;

/// <summary>Makes still pictures of video files. A desktop has no video decoder, so it makes none.</summary>
public static class VideoThumbnails
{
    private static readonly ProcessValue<Func<string, int, RawPicture?>?> s_decoder = new(null);

    /// <summary>
    /// Decodes a thumbnail from a path and a maximum side in pixels. It is null unless a host or a test sets it.
    /// </summary>
    public static Func<string, int, RawPicture?>? Decoder
    {
        get => s_decoder.Value;
        set => s_decoder.Value = value;
    }

    /// <summary>Null when no picture can be made.</summary>
    public static RawPicture? Make(string path, int largestSide) => Decoder?.Invoke(path, largestSide);
}
