/*
 * Builds the object tree of the contact panel and hands its parts to a CompetitionEventLotteryInfo
 * on the root. The component is added first, because AddForm and AddConfirmation store what they
 * create in its fields. Both groups share one panel and are shown in turn. The lottery texts set
 * here are initial ones, which the component's Setup replaces to suit the contact type.
 */
using System.Numerics;
using Engine.Clips;
using Engine.Motion;
using Tilewind.Ui.Look;

namespace Tilewind.Meta.GameEvents.CompetitionScreens.Introduction;

/// <summary>The panel that asks a winner, or a player who enters a draw, how to be reached.</summary>
[Template("CompetitionContactInfo")]
internal static class ContactInfoTemplate
{
    /// <summary>
    /// Shared by the texts and input fields; it leaves 70 units on either side of the 920 wide
    /// panel.
    /// </summary>
    private const float Width = 780;
    private const float LiftSeconds = 0.2f;

    /// <summary>How far the panel rises above the on-screen keyboard.</summary>
    private const float KeyboardLift = 380;

    public static SceneObject Build(UiBuilder ui)
    {
        SceneObject root = ui.Root();
        CompetitionEventLotteryInfo info = root.Add<CompetitionEventLotteryInfo>();
        ui.Dimmer(root);
        SceneObject panel = ui.Panel(root, "Panel", new Vector2(920, 1000)).SceneObject;
        ui.Icon(panel, "Picture", "gift", 220, new Vector2(0, 320));
        // The assignment inside the call stores the holder in the component and passes the same
        // object on as the parent.
        AddForm(ui, info, info._nonSubmitHolder = ui.Object(panel, "Form"));
        AddConfirmation(ui, info, info._submitHolder = ui.Object(panel, "Confirmation"));
        // Matches the form state until Setup chooses one.
        info._submitHolder.SetActive(false);
        info._backButton = ui.CloseButton(panel);
        info._keyboardAnimator = root.Add<Animator>(static animator => animator.Clips = KeyboardClips());
        return root;
    }

    private static void AddForm(UiBuilder ui, CompetitionEventLotteryInfo info, SceneObject form)
    {
        info._nonSubmitTitle =
            ui.Paragraph(form, "Title", "LOTTERY_NONSUBMIT_TITLE", TextStyle.Lead, new(Width, 130), new(0, 140)).Localized();
        info._emailInput = ui.Field(form, "Email", "PROMO_EMAIL_HINT", new(Width, 104), new(0, 0));
        info._phoneInput = ui.Field(form, "Phone", "CONTACT_PHONE_HINT", new(Width, 104), new(0, -124));
        TextStyle warning = TextStyle.Small with { Color = LookColors.RedEdge };
        info._invalidEmailHolder =
            ui.Label(form, "InvalidEmail", "SWEEPSTAKES_EMAIL_INVALID", warning, new(Width, 50), new(0, -220)).SceneObject;
        // Hidden until Submit meets an invalid address.
        info._invalidEmailHolder.SetActive(false);
        LookButton submit = ui.MainButton(form, "Submit", "LOTTERY_SUBMIT_BUTTON", at: new(0, -350));
        (info._submitButton, info._submitButtonTitle) = (submit, submit.Label!.Localized());
    }

    private static void AddConfirmation(UiBuilder ui, CompetitionEventLotteryInfo info, SceneObject holder)
    {
        info._submittedTitle =
            ui.Label(holder, "Title", "LOTTERY_SUBMITTED_TITLE", TextStyle.Heading, new(Width, 80), new(0, 100)).Localized();
        info._submittedSubtitle =
            ui.Label(holder, "Subtitle", "LOTTERY_SUBMITTED_TITLE2", TextStyle.Lead, new(Width, 70), new(0, -10)).Localized();
        info._submittedDescription =
            ui.Paragraph(holder, "Description", "", TextStyle.Body, new(Width, 220), new(0, -210)).Localized();
    }

    /// <summary>
    /// The part name must equal the name of the panel in Build, and "Visible" the switch that the
    /// component sets each frame. That clip raises the panel from 0 to 380 in 0.2 seconds, and the
    /// main clip holds it at 0.
    /// </summary>
    private static ClipSet KeyboardClips() => new(
        ["Panel"],
        [
            new Clip("Visible", LiftSeconds, Tracks:
                [new ClipTrack("Panel", PartValue.Y, [new(0, 0), new(LiftSeconds, KeyboardLift, Ease.OutQuad)])]),
            new Clip(Animator.MainState, LiftSeconds, Tracks: [new ClipTrack("Panel", PartValue.Y, [new(0, 0)])]),
        ]);
}
