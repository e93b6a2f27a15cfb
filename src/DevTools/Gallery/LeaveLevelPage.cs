/*
 * Shows the exit menu of a level as up to three gallery pages that differ only in two flags. Build
 * copies the menu's template, hands it services and a callback for the stakes, and opens it. For
 * the warning it then raises the click of the menu's own Leave button, so the menu has to be
 * initialised and open by that time.
 */
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Content;
using Tilewind.Core.Time;
using Tilewind.DevTools.Boards;
using Tilewind.Levels.Ending;
using Tilewind.Levels.Stakes;
using Tilewind.Match3.Model.Levels;
using Tilewind.Meta.ButlerGift;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.Lives;
using Tilewind.Services.Haptics;
using Tilewind.Services.Settings;

namespace Tilewind.DevTools.Gallery;

/// <summary>The menu in a level, or its warning for a player who loses a lot by leaving.</summary>
internal static class LeaveLevelPage
{
    private static readonly LevelStake s_life = new(LevelStakeKind.Life, 4);

    /// <summary>
    /// The full list of stakes, used when the page also loses events; otherwise the callback gives
    /// s_life alone.
    /// </summary>
    private static readonly LevelStake[] s_stakes =
    [
        s_life,
        new(LevelStakeKind.SweepstakesEvent, 3),
        new(LevelStakeKind.RoyaleEvent, 4),
        new(LevelStakeKind.SuperDiscoBall),
        new(LevelStakeKind.DeduriPerks, 3),
        new(LevelStakeKind.CompetitionEvent, 3),
        new(LevelStakeKind.CompetitionRun, 4300),
        new(LevelStakeKind.RaceEvent, 2),
    ];

    [GalleryPage("level-menu", false, false)]
    [GalleryPage("level-leave", true, false)]
    [GalleryPage("level-leave-events", true, true)]
    public static void Build(GallerySheet sheet, bool isLeaving, bool losesEvents)
    {
        GalleryScene.LoadTexts(sheet.Config);
        SceneObject copy = Templates.Copy(Templates.Get("LevelExitMenu")!, sheet.Root.Transform, active: true);
        LevelExitMenuController menu = copy.Get<LevelExitMenuController>()!;
        menu.Init(
            MakeServices(),
            shouldShowLifeLose: true,
            () => losesEvents ? s_stakes : [s_life],
            new Level(),
            static () => { });
        menu.ShowExitMenu();
        // Raising Clicked runs the handlers of the button as a press would. The path has to match
        // the objects in the template.
        if (isLeaving)
            copy.Transform.Find("ExitMenu/Panel/Leave")!.SceneObject.Get<UiButton>()!.Clicked.Raise();
    }

    private static IContext MakeServices() => StandIn.For<IContext>(
        StandIn.For<ILivesManager>(3),
        new GameEventMatch3ManagersCollection(),
        new TimeManager(),
        new MessageDispatcher(),
        StandIn.For<IAssetsManager>(Task.FromResult<Sprite?>(null)),
        StandIn.For<IGameEventManager>(),
        StandIn.For<IGameEventResourceManager>(),
        StandIn.For<IButlerGiftManager>(),
        new UserSettings(StandIn.For<IVibrationsWrapper>()));
}
