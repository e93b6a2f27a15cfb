using Engine.Loop;

namespace Engine.Devices;

/// <summary>The host's gallery.</summary>
public static class MediaPicker
{
    private static readonly ProcessValue<IMediaPicker?> s_current = new(null);

    /// <summary>Null on a desktop, which has the <see cref="PictureFolder"/> instead.</summary>
    public static IMediaPicker? Current
    {
        get => s_current.Value;
        set => s_current.Value = value;
    }
}
