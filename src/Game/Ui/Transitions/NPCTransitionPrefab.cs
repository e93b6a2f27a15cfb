/*
 * Sets three text parts to the event's short name in one chained assignment, so that they hold the
 * same words.
 */
using Tilewind.Meta.GameEvents;

namespace Tilewind.Ui.Transitions;

/// <summary>Shows the name of an event.</summary>
public sealed class NPCTransitionPrefab : TransitionPrefab
{
    [Authored]
    internal UiText cityName = null!;

    [Authored]
    internal UiText shadow = null!;

    [Authored]
    internal UiText thikness = null!;

    public override void InitEvent(GameEventBase gameEvent) =>
        cityName.Text = shadow.Text = thikness.Text = gameEvent.ShortNameText;
}
