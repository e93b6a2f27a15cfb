using Engine.Clips;
using Engine.Devices;
using Tilewind.Content;

namespace Tilewind.Ui.Video;

/// <summary>The video player of a desktop, which has no video decoder.</summary>
/// <remarks>
/// The address "clip:FIGURE" or "clip:FIGURE/CLIP" loops a clip of a figure in the frame. Any other address is opened in the
/// browser when it is played, and counts as failed for the frame.
/// </remarks>
public sealed class ClipVideoPlayer : Component, IVideoPlayer
{
    private const string Scheme = "clip:";
    private const string DefaultClip = "idle";

    [Authored]
    internal SkeletonView _figure = null!;

    private string _url = "";

    public event Action? Prepared;

    public event Action<string>? Failed;

    public string Url
    {
        get => _url;
        set
        {
            if (value != _url)
                Stop();

            _url = value;
        }
    }

    public bool IsPrepared { get; private set; }

    /// <summary>Clips have no sound, so the volume is only remembered.</summary>
    public float Volume { get; set; } = 1;

    /// <summary>The length of one loop; 0 while the player is not prepared.</summary>
    public float DurationSeconds => IsPrepared ? _figure.Playing?.Seconds ?? 0 : 0;

    /// <summary>The time since the start, all loops included.</summary>
    public float ElapsedSeconds => IsPrepared ? _figure.Playing?.Time ?? 0 : 0;

    public static bool IsClip(string url) => url.StartsWith(Scheme, StringComparison.Ordinal);

    public void Prepare()
    {
        string[] names = IsClip(_url) ? _url[Scheme.Length..].Split('/', 2) : [];

        // The address may come from another player, and the figure's name becomes that of a file.
        if (names is not [var figure, ..]
            || !figure.All(char.IsAsciiLetterOrDigit)
            || BuiltInContent.Folder?.ReadRig(figure) is not { } rig)
        {
            Failed?.Invoke($"There is no clip at '{_url}'");
            return;
        }

        _figure.Rig = rig;
        _figure.Enabled = true;
        _figure.Speed = 0;
        _figure.Play(names.ElementAtOrDefault(1) ?? DefaultClip, loops: true);
        IsPrepared = true;
        Prepared?.Invoke();
    }

    public void Play()
    {
        if (!IsClip(_url))
            OtherPrograms.Open(_url);

        if (!IsPrepared)
            Prepare();

        _figure.Speed = 1;
    }

    public void Pause() => _figure.Speed = 0;

    /// <summary>Shows the frame at a time. A video that plays goes on from there.</summary>
    public void Seek(float seconds)
    {
        if (_figure.Playing is not { } run)
            return;

        float speed = _figure.Speed;
        _figure.Speed = 1;
        _figure.Play(run.Name, loops: true);
        _figure.Advance(seconds);
        _figure.Speed = speed;
    }

    public void Stop()
    {
        IsPrepared = false;
        _figure.Enabled = false;
    }
}
