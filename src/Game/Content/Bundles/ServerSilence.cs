using System.Globalization;
using Engine.Storage;
using Tilewind.Core;

namespace Tilewind.Content.Bundles;

/// <summary>Remembers that the server of downloaded bundles did not answer, so that the player does not wait for it again.</summary>
/// <remarks>For a minute, packaged builds are then taken at once. So they are at the starts within the next hour.</remarks>
internal sealed class ServerSilence
{
    private const string NoticedAtKey = "bundle_server_silent_at";
    private const double RestSeconds = 60;
    private const double MemorySeconds = 3600;

    private double _restEnd;

    public ServerSilence()
    {
        if (long.TryParse(Preferences.GetString(NoticedAtKey), CultureInfo.InvariantCulture, out long noticedAt)
            && Math.Abs(Util.UnixUtcTimestamp() - noticedAt) < MemorySeconds)
        {
            Rest();
        }
    }

    public bool IsResting => FrameTime.UnscaledNow < _restEnd;

    public void Note()
    {
        Preferences.Set(NoticedAtKey, Util.UnixUtcTimestamp().ToString(CultureInfo.InvariantCulture));
        Rest();
    }

    private void Rest() => _restEnd = FrameTime.UnscaledNow + RestSeconds;
}
