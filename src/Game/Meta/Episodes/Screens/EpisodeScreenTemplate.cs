/*
 * Builds the object tree of the episode screen and hands its parts to the fields of the presenter,
 * the intro and the star flight. Build runs inside the callback of ui.Screen, where both the view
 * and its root object exist. The helpers make the widgets that consist of several objects and
 * leave them switched off, so that the presenter decides when they appear.
 */
using System.Numerics;
using Engine.Particles;
using Tilewind.Meta.Hud;
using Tilewind.Meta.Tutorials.Highlighting;
using Tilewind.Ui.Look;
using Tilewind.Ui.Views;
using Tilewind.Ui.Widgets;
using Tilewind.Ui.Widgets.Buttons;

namespace Tilewind.Meta.Episodes.Screens;

/// <summary>Everything on the episode screen but the scene, which has a template of its own, and the HUD.</summary>
[Template("EpisodeScreen")]
internal static class EpisodeScreenTemplate
{
    private const float ButtonRow = 130;

    public static SceneObject Build(UiBuilder ui) => ui.Screen<EpisodeScreenViewPresenter>((view, screen) =>
    {
        UiImage background = ui.Image(screen, "Background", null);
        background.Color = LookColors.FrameEdge;
        view._bgButton = background.SceneObject.Add<UiButton>();
        view._sceneHolder = ui.Object(screen, "SceneHolder").Transform;
        // The detector starts under the scene holder. The presenter later moves it in among a
        // scene's build buttons, and takes it back before that scene is destroyed.
        view._bgPressedDetector = ui.TouchArea(view._sceneHolder.SceneObject).SceneObject.Add<PressedDetector>(
            detector => detector._sceneCanvas = screen.Get<UiCanvas>());

        SceneObject buttons = ui.Anchored(screen, "Buttons", HudLook.Bottom, Vector2.Zero, new Vector2(0, ButtonRow));
        view._batchBuildButton = ui.BatchBuildButton(buttons, "BatchBuildButton", new Vector2(10, 0));
        view._batchBuildButton.SceneObject.NameForTutorials(TutorialElements.BatchBuildButton);
        view._exitButton = AddPopButton(ui, buttons, "ExitButton", "close", 136, new Vector2(-424, 0));
        view._exitButton.Button.SceneObject.Add<InvokeButtonClickOnBackButtonPress>();
        view._postcardButton = AddPopButton(ui, buttons, "PostcardButton", "photo", 168, new Vector2(424, 0));

        view._skipStoryFx = ui.Object(screen, "SkipFx", Vector2.Zero).Add<ParticleEffect>(EpisodeEffects.SetUpShower);
        view._starFlight = AddStarFlight(ui, screen);
        view._intro = screen.Add<EpisodeIntro>();
        view._intro._irisTransition = ui.Iris(screen);
        view._intro._irisHolder = view._intro._irisTransition.SceneObject;
    });

    private static PopButton AddPopButton(UiBuilder ui, SceneObject parent, string name, string icon, float size, Vector2 at)
    {
        // The holder carries the place and the on/off state, while the bump animates the body
        // inside it, so neither disturbs the other.
        SceneObject holder = ui.Object(parent, name + "Holder", new Vector2(size), at);
        SceneObject body = ui.Object(holder, "Body");
        holder.SetActive(false);
        return holder.Add<PopButton>(button =>
            (button.Button, button._animator) = (ui.IconButton(body, name, icon, size), body.AddBump("Pressed")));
    }

    private static StarFlight AddStarFlight(UiBuilder ui, SceneObject screen)
    {
        UiImage star = ui.Icon(screen, "Star", "star", 96);
        ui.Object(star.SceneObject, "Trail", Vector2.Zero).Add<ParticleEffect>(EpisodeEffects.SetUpTrail);
        // The trail is a child of the star, so switching the star off silences both. The impact
        // lies beside them on the screen and needs its own switch.
        star.SceneObject.SetActive(false);
        ParticleEffect impact = ui.Object(screen, "StarImpact", Vector2.Zero).Add<ParticleEffect>(EpisodeEffects.SetUpImpact);
        impact.SceneObject.SetActive(false);
        return screen.Add<StarFlight>(flight => (flight._star, flight._starImpactFx) = (star, impact));
    }
}
