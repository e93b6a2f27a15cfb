using Engine.Motion;
using Tilewind.Core.Components;

namespace Tilewind.Meta.Purchases.Views;

/// <summary>Blocks the game behind a spinner while the store is busy, for ten seconds at most.</summary>
public sealed class ActivityDimmer : QzvComponent
{
    private const float Duration = 10;

    private static readonly ProcessValue<ActivityDimmer?> s_instance = new(null, endsWithScene: true);

    [Authored]
    internal SceneObject _view = null!;

    /// <summary>Shows the dimmer, or restarts its time.</summary>
    public static void Show()
    {
        if (s_instance.Value.OrNull() is not { } dimmer)
        {
            EngineLog.Error("ActivityDimmer doesn't exist on scene");
            return;
        }

        dimmer.StopTweens();
        dimmer._view.SetActive(true);
        Tweens.Delay(Duration, Hide, dimmer).Unscaled();
    }

    public static void Hide()
    {
        if (s_instance.Value.OrNull() is not { } dimmer)
            return;

        dimmer.StopTweens();
        dimmer._view.SetActive(false);
    }

    protected override void OnCreated() => s_instance.Value = this;
}
