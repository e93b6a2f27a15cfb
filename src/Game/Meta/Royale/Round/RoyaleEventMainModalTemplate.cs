/*
 * Builds the modal's object tree in code and hands its parts to the presenter's authored fields.
 * Build lays out the header, the three cards, the balloon scene with its overlays, the main button
 * and the tutorial, in that order where one part needs another. AddCard returns the value text
 * rather than the card, so counters can be attached to it and CardOf can climb back to the card.
 * The texts made here with an empty string are filled later by the presenter's Setup.
 */
using System.Numerics;
using Engine.Particles;
using Tilewind.Levels.Screens;
using Tilewind.Meta.Races.Standings;
using Tilewind.Meta.Royale.Pages;
using Tilewind.Meta.Royale.Round.Balloon;
using Tilewind.Meta.Royale.Round.Guidance;
using Tilewind.Ui.Look;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Royale.Round;

/// <summary>Three counters above a window on the balloon. Places count from the middle of the panel.</summary>
[Template(nameof(ModalsType.RoyaleEventMainModal))]
internal static class RoyaleEventMainModalTemplate
{
    private const float CardsHeight = 492;
    /// <summary>
    /// Cards are 278 wide, so a pitch of 296 leaves gaps of 18, and the row reaches from -435 to
    /// 435.
    /// </summary>
    private const float CardPitch = 296;

    private static readonly Vector2 s_windowPlace = new(0, -84);

    public static SceneObject Build(UiBuilder ui) => ui.Modal<RoyaleEventMainModalPresenter>(
        RoyalePageLook.TitleId, RaceModalLook.TallSize, (view, panel) =>
        {
            float header = RaceModalLook.HeaderHeight(panel);
            view._mainTitleText = LookModals.TitleOf(panel);
            view._clockCountdownText = ui.Countdown(panel, "Time", at: new(0, header));
            view._infoModalButton = ui.IconButton(panel, "Info", "info", 88, new(-376, header));
            view._descriptionText = ui.Paragraph(panel, "Description", "", TextStyle.Lead, new(850, 96), new(0, 612));

            UiText steps = AddCard(ui, panel, "Steps", "star", "ROYALE_LEVELS", -CardPitch);
            // The prize stays a plain text, which the presenter writes directly. Steps and players
            // become counters below, since they are animated.
            UiText prize = view._prizeNumberText = AddCard(ui, panel, "Prize", "coin", "ROYALE_PRIZE_POOL", 0);
            UiText players = AddCard(ui, panel, "Players", "team", "ROYALE_PLAYERS", CardPitch);
            view._stepsFinishedText = AddCounter(steps);
            view._playersLeftText = AddCounter(players);

            RoyaleEventBalloonPanel scene = view._royaleEventRacePanel = ui.BalloonScene(panel, s_windowPlace);
            // Fireworks and the final state are children of the balloon scene, so their places
            // count from the scene and move with it.
            view._fireworksCanvas = AddFireworks(ui, scene.SceneObject);
            AddFinalState(ui, view, scene.SceneObject);
            view._tapToContinueOverlayButton = ui.MainButton(panel, "Continue", "GENERIC_MODAL_CONTINUE", 500, new(0, -688));

            // Players, steps, prize: the same order as the tutorial texts below. Change both lists
            // together, or a text will no longer stand beside its target's place in the list.
            view._tutorialStepObjects =
                [CardOf(players), scene._stepsRectanglePanel.Transform, CardOf(prize)];
            view._royaleEventTutorialView = ui.RoyaleTutorial(
                panel,
                ("ROYALE_TUTORIAL_PLAYERS", new(90, 270), new(206, 1)),
                ("ROYALE_TUTORIAL_STEPS", new(-100, 60), new(1, 0)),
                ("ROYALE_TUTORIAL_PRIZE", new(0, 270), new(0, 1)));
        });

    /// <summary>Returns the card's value; see <see cref="CardOf"/>.</summary>
    private static UiText AddCard(UiBuilder ui, SceneObject panel, string name, string icon, string captionId, float x)
    {
        SceneObject card = ui.Piece(panel, name, "row", new(278, 128), new(x, CardsHeight)).SceneObject;
        ui.Label(card, "Caption", captionId, TextStyle.Small, new(246, 40), new(0, 34));
        SceneObject line = ui.Object(card, "Line", new(258, 60), new(0, -14));
        // The icon of 58, the spacing of 14 and the value of 184 make 256, which just fits the
        // line's width of 258.
        line.Add<UiRow>(static row => (row.Spacing, row.Alignment) = (14, Alignment.MiddleCenter));
        ui.Icon(line, "Icon", icon, 58).SceneObject.KeepSize(58);
        return ui.Value(line, "Value", "", TextStyle.Amount with { Size = 48 }, new(184, 60));
    }

    /// <summary>
    /// The value sits in the line and the line in the card, hence two parents up. Another layer in
    /// AddCard would make this return the wrong object.
    /// </summary>
    private static Transform CardOf(UiText value) => value.Transform.Parent!.Parent!;

    /// <summary>
    /// The counter is added to the text's own object. The slash format goes with the maximum that
    /// the presenter sets through SetMaxScore.
    /// </summary>
    private static AnimatableNumberText AddCounter(UiText text) =>
        text.SceneObject.Add<AnimatableNumberText>(static counter => counter._slashMaxFormat = true);

    private static void AddFinalState(UiBuilder ui, RoyaleEventMainModalPresenter view, SceneObject scene)
    {
        var size = new Vector2(640, 150);
        SceneObject plate = view._finalStatePanel = ui.Piece(scene, "FinalState", "tooltip", size, new(-70, 250)).SceneObject;
        // The text is inset from the plate: 640 by 150 less 48 by 24 leaves 592 by 126.
        view._finalStateText = ui.Paragraph(plate, "Text", "", TextStyle.Plate with { Size = 40 }, size - new Vector2(48, 24));
    }

    private static SceneObject AddFireworks(UiBuilder ui, SceneObject scene)
    {
        (Vector2 At, string Color)[] rockets =
            [(new(-290, 330), "FFC444"), (new(190, 380), "FF8FB4"), (new(-320, -20), "8FE9FF"), (new(220, 20), "C3F45A")];
        SceneObject fireworks = ui.Object(scene, "Fireworks");
        foreach ((int index, (Vector2 at, string color)) in rockets.Index())
        {
            ui.Object(fireworks, "Rocket", Vector2.Zero, at).Add<ParticleEffect>(effect => effect.Recipe = new ParticleRecipe
            {
                Pictures = LookPictures.Find("sparkle") is { } sparkle ? [sparkle] : [],
                Colors = [Tint.Parse(color), Tint.Parse(color), Tint.White],
                Burst = 36,
                PerSecond = 10,
                Delay = 0.35f * index,
                Seconds = 1.4f,
                Loops = true,
                Life = (0.9f, 1.4f),
                Size = (28, 56),
                Speed = (180, 380),
                Drag = 0.8f,
                Gravity = new Vector2(0, -140),
            });
        }

        // Stays off until the presenter finds that the last step is reached; its ResetState turns
        // it off again.
        fireworks.SetActive(false);
        return fireworks;
    }
}
