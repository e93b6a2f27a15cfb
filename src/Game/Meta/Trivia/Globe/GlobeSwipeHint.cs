using System.Globalization;
using Engine.Motion;
using Engine.Storage;
using Tilewind.Core;
using Tilewind.Core.Components;

namespace Tilewind.Meta.Trivia.Globe;

/// <summary>A hand that shows that the globe can be dragged. It comes at most once a day.</summary>
public sealed class GlobeSwipeHint : QzvComponent
{
    public const string LastArrowPromptTimeKey = "LastArrowPromptTime";

    private const float Reach = 170;
    private const double SwipeSeconds = 0.9;

    [Authored]
    internal UiRect _hand = null!;

    /// <summary>A stored time that can't be read counts as none.</summary>
    public static bool IsDue =>
        !long.TryParse(Preferences.GetString(LastArrowPromptTimeKey), CultureInfo.InvariantCulture, out long shownAt)
        || Util.UnixUtcTimestamp() - Util.SECONDS_IN_A_DAY >= shownAt;

    public void ShowIfDue()
    {
        if (!IsDue)
            return;

        Preferences.Set(LastArrowPromptTimeKey, Util.UnixUtcTimestamp().ToString(CultureInfo.InvariantCulture));
        Preferences.Save();
        SceneObject.SetActive(true);
        Tweens.Value(Reach, -Reach, SwipeSeconds, x => _hand.AnchoredPosition = _hand.AnchoredPosition with { X = x }, this)
            .WithEase(Ease.InOutSine)
            .Repeat(-1, LoopKind.BackAndForth);
    }

    public void StopSwipeAnimation()
    {
        if (!SceneObject.ActiveSelf)
            return;

        this.StopTweens();
        SceneObject.SetActive(false);
    }
}
