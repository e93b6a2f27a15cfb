using System.Globalization;
using System.Numerics;
using Engine.Devices;
using Tilewind.App.Audio;
using Tilewind.Services.Settings;
using Tilewind.Ui.Widgets;

namespace Tilewind.Services.Ads;

/// <summary>The game's own clip, which stands in for an advertisement: the guide crosses the harbour in a balloon.</summary>
/// <remarks>
/// It covers everything, takes all input and silences the music. It counts unscaled frame time, so it runs while the time
/// scale is 0 and stands still while the window is minimised.
/// </remarks>
public sealed class RewardedClip : Component
{
    public const string TemplateName = "RewardedClip";
    public const float Seconds = 6;

    private const float SwaySeconds = 3;
    private const float SwayDegrees = 4;

    private static readonly Vector2 s_rideFrom = new(-330, -150);
    private static readonly Vector2 s_rideTo = new(330, 190);

    [Authored]
    internal UiRect _ride = null!;

    [Authored]
    internal UiText _countdown = null!;

    [Authored]
    internal ProgressBar _bar = null!;

    [Authored]
    internal UiButton _closeButton = null!;

    private float _elapsedSeconds;
    private bool _isClosed;

    private bool IsOver => _elapsedSeconds >= Seconds;

    /// <summary>Shows the clip and returns whether it was watched to its end.</summary>
    public static async Task<bool> PlayAsync(UserSettings settings)
    {
        RewardedClip clip = Templates.Copy(Templates.Get(TemplateName)!, parent: null, active: true).Get<RewardedClip>()!;
        SilenceMusic(isPaused: false);

        // Coming back from a pause applies the player's volume again.
        AppEvents.Paused.Add(SilenceMusic);
        await Frames.Until(() => !clip.IsAlive() || clip.IsOver || clip._isClosed, Frames.BeyondScene);
        AppEvents.Paused.Remove(SilenceMusic);
        settings.RefreshSettingApplication();
        clip.OrNull()?.SceneObject.Destroy();
        return clip.IsOver;
    }

    protected override void OnCreated()
    {
        _closeButton.Clicked.Add(() => _isClosed = true);
        ShowProgress();
    }

    protected override void OnFrame()
    {
        // The first frame after a pause is as long as the pause was.
        _elapsedSeconds += Math.Min(FrameTime.UnscaledDelta, (float)GameLoop.LongestFrame);
        ShowProgress();
    }

    private static void SilenceMusic(bool isPaused) =>
        AudioProxy.SetMixerVolume(AudioConstants.MasterMixerName, AudioConstants.MusicVolumeParam, 0);

    private void ShowProgress()
    {
        float share = Math.Min(_elapsedSeconds / Seconds, 1);
        _ride.AnchoredPosition = Vector2.Lerp(s_rideFrom, s_rideTo, share);
        _ride.LocalAngle = SwayDegrees * MathF.Sin(_elapsedSeconds / SwaySeconds * MathF.Tau);
        _bar.SetProgress(share);
        _countdown.Text = Math.Max(1, (int)MathF.Ceiling(Seconds - _elapsedSeconds)).ToString(CultureInfo.InvariantCulture);
    }
}
