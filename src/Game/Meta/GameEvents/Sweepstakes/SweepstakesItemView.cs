using Tilewind.Core.Components;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.GameEvents.Sweepstakes;

/// <summary>One page of a sweepstakes carousel. Each kind of page has only some of the parts.</summary>
public sealed class SweepstakesItemView : QzvComponent
{
    [Authored]
    public UiButton? InfoButton { get; internal set; }

    [Authored]
    public UiButton? BannerButton { get; internal set; }

    [Authored]
    public ClockCountdownText? ClockCountdownText { get; internal set; }

    /// <summary>Shows the event's name.</summary>
    [Authored]
    public UiText? Title { get; internal set; }

    [Authored]
    public LocalizedTextPro? TitleId { get; internal set; }

    [Authored]
    public LocalizedTextPro? SubTitleId { get; internal set; }
}
