/*
 * Puts a working side button into the HUD of a running game, with fixed answers in place of a
 * feature's state. AddTo builds it, hands it the game's context and refreshes its visibility; from
 * then on its action only raises a counter that a caller can read.
 */
using Tilewind.App.Contexts;
using Tilewind.Meta.Flow;
using Tilewind.Meta.Hud;
using Tilewind.Services.Notifiers;

namespace Tilewind.DevTools.Journeys;

/// <summary>A side button of no feature, for trying out the HUD's slots.</summary>
internal sealed class SampleHudButton : GenericHudComponent
{
    /// <summary>One uid for each slot of the HUD.</summary>
    public static IReadOnlyList<string> SlotUids { get; } =
    [
        "competition", "race", "royale", "team_event", "daily_tasks",
        "daily_login", "daily_trivia", "challenge_trivia", "basket", "offer",
    ];

    public int Taps { get; private set; }

    protected override bool ConnectionDependent => false;

    protected override INotifierStatus? Notifier => null;

    protected override bool ShouldShowTimer { get; set; } = true;

    protected override bool ShouldShowDebugButton => false;

    protected override bool ShouldBeShown => true;

    protected override InterruptionData InterruptionButtonAction => new() { Action = ButtonAction };

    /// <summary>Adds a button to the HUD of a running game.</summary>
    public static SampleHudButton AddTo(Journey journey, string slotUid)
    {
        SceneObject template = new UiBuilder().HudButton<SampleHudButton>(slotUid, "gift");
        SceneObject copy = Templates.Copy(template, journey.Resolve<HudSlotsManager>()._awaitingRoot, active: true);
        // The copy under the HUD's root is the one that stays, so the template is destroyed once
        // it has been copied.
        template.DestroyNow();
        SampleHudButton button = copy.Get<SampleHudButton>()!;
        // Found is read as soon as the component is added, so the game must have finished loading
        // and have a context by then.
        button.Init(copy.Add<RootServices>().Found!);
        button.RefreshVisibility();
        return button;
    }

    /// <summary>
    /// The same 2 days and 4 hours on every call, so the remaining time never runs out.
    /// </summary>
    protected override TimeSpan GetRemainingTime(string? argument) => TimeSpan.FromHours(52);

    protected override void ButtonAction() => Taps++;

    protected override void OnInit(IContext context)
    {
    }

    protected override void OnShow()
    {
    }

    protected override void OnHide()
    {
    }
}
