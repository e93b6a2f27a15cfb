using System.Numerics;
using Engine.Motion;
using Engine.Particles;
using FBConfig;
using Tilewind.Services.Analytics;
using Tilewind.Services.Analytics.Events;
using Tilewind.Ui.Effects.Paths;
using Tilewind.Ui.OverlayDialogs;
using Tilewind.Ui.Views;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Collection;

/// <summary>Steps that several screens of the collection share.</summary>
internal static class CollectionScreens
{
    private const double LongestViewWaitSeconds = 10;

    /// <summary>Logs a tap inside the collection.</summary>
    public static void LogTap(string item) =>
        Analytics.LogEvent(new DauInteractionsEvent(DauInteractions.TapOnHud.Name, DauInteractions.TapOnHud.Collection, item, 0));

    /// <summary>Waits until the controller has its view; false if that does not come.</summary>
    public static async Task<bool> WaitForViewAsync(this IController controller)
    {
        double end = FrameTime.UnscaledNow + LongestViewWaitSeconds;
        if (controller.GetView is null)
            await Frames.Until(() => controller.GetView is not null || FrameTime.UnscaledNow >= end);

        return controller.GetView is not null;
    }

    /// <summary>Adds up a set's reward by currency; a later entry for a currency replaces an earlier one.</summary>
    public static Dictionary<string, int> ToAmounts(this IEnumerable<DictStringIntT> reward)
    {
        var amounts = new Dictionary<string, int>();
        foreach (DictStringIntT entry in reward)
            amounts[entry.Key!] = entry.Value;

        return amounts;
    }

    /// <summary>Shows "owned/total" on a bar and its label.</summary>
    public static void ShowCount(this ProgressBar bar, UiText label, int owned, int total)
    {
        bar.SetProgress(total == 0 ? 0 : (float)owned / total);
        label.Text = $"{owned}/{total}";
    }

    /// <summary>Toggles a speech bubble with a text, rewards, or both.</summary>
    public static void ToggleBubble(
        this IOverlayDialogManager dialogs, Transform target, string textId, Dictionary<string, int>? rewards =
            null, params object[] args) =>
        dialogs.ToggleOverlayDialog(new OverlayDialogConfig
        {
            TargetTransform = target,
            DisplayType = DisplayType.RewardSpeechBubble,
            TextToDisplay = textId,
            TextArgs = args,
            RewardToDisplay = rewards ?? [],
        });

    /// <summary>Scales an object evenly by a curve that runs from 0 to 1.</summary>
    public static Tween ScaleBy(this Transform what, Curve scale, double seconds) =>
        Tweens.Value(0, 1, seconds, time => what.LocalScale = new Vector3(scale.At(time)), what).WithEase(Ease.Linear);

    /// <summary>
    /// Flies an object along a path while a curve scales it. Completes also when the object is destroyed on the way.
    /// </summary>
    public static async Task FlyAsync(this Transform what, BoneDrivenPathHolder path, Vector3 end, float seconds, Curve scale)
    {
        path.SetPositions(what.Position, end);
        FollowingTransform follower = path.GetFollowingTransformFromStartPosition();
        follower.Start(seconds);
        what.ScaleBy(scale, seconds);
        await Tweens.Value(0, 1, seconds, _ => what.Position = follower.Transform.Position, what).Late().Ended();
        if (path.IsAlive())
            follower.Finish();

        if (what.IsAlive())
            what.Position = end;
    }

    /// <summary>Shows a particle effect and plays it from its start.</summary>
    public static void Restart(this ParticleEffect effect)
    {
        effect.SceneObject.SetActive(true);
        effect.Stop(clear: true);
        effect.Play();
    }

    /// <summary>Removes a particle effect's particles and hides it.</summary>
    public static void Dismiss(this ParticleEffect effect)
    {
        effect.Stop(clear: true);
        effect.SceneObject.SetActive(false);
    }
}
