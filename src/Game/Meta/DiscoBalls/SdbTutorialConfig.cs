/*
 * Builds the tutorial page for the win streak, three steps on one page, and wraps it as the
 * content prefab of a generic tutorial config. SdbTutorialModel asks for it by Name.
 */
using Tilewind.Ui.Look;
using Tilewind.Ui.Modals.Generic;

namespace Tilewind.Meta.DiscoBalls;

[DataAsset(Name)]
internal static class SdbTutorialConfig
{
    public const string Name = "GenericTutorialModalConfig_Sdb";

    public static GenericTutorialModalConfig Build()
    {
        var ui = new UiBuilder();
        SceneObject page = ui.TutorialPage("WIN_STREAK_TITLE");
        // Makes step 0 and adds the SdbTutorialContent that the model later looks up; steps 1 and
        // 2 follow below.
        ui.StreakStep<SdbTutorialContent>(page, stepCount: 3, "SDB_TUTORIAL_WIN");

        SceneObject prize = ui.TutorialStep(page, 1, 3, "SDB_TUTORIAL_PRIZE").Picture;
        ui.Icon(prize, "Usual", "color_bomb", 110, new(-96, -56));
        ui.Floating(prize, "Super", StreakPictures.SuperPinwheel, 210, new(46, 24));

        SceneObject loss = ui.TutorialStep(page, 2, 3, "SDB_TUTORIAL_KEEP").Picture;
        ui.Icon(loss, "Pilot", "guide-win", 250);
        return new GenericTutorialModalConfig { ContentPrefab = page };
    }
}
