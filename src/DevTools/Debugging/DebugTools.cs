/*
 * Implements the hook points of IDebugTools with the debug views of this namespace. Install puts
 * an instance into DebugHooks.Tools, and its members then serve separate places: the debug screen,
 * the console, the HUD panel and the handles on single game views. Apart from the console, which
 * registers its services in the given context, the members hand the work on to the view or panel
 * they create.
 */
using Tilewind.App;
using Tilewind.App.Contexts;
using Tilewind.Debug;
using Tilewind.DevTools.Debugging.Consoles;
using Tilewind.DevTools.Debugging.Events;
using Tilewind.DevTools.Debugging.Hud;
using Tilewind.DevTools.Debugging.Kit;
using Tilewind.DevTools.Debugging.Levels;
using Tilewind.DevTools.Debugging.Screen;
using Tilewind.Levels.Play.MainMap;
using Tilewind.Meta.GameEvents.Collecting.Widget;
using Tilewind.Meta.GameEvents.LeagueButton;
using Tilewind.Meta.Hud;
using Tilewind.Meta.Purchases.Views;
using Tilewind.Meta.Races.Buttons;
using Tilewind.Meta.TeamEvents.Buttons;
using Tilewind.Ui.Screens;
using Tilewind.Ui.Views;

namespace Tilewind.DevTools.Debugging;

/// <summary>Puts the debug tools into the game, at the places that <see cref="IDebugTools"/> offers.</summary>
internal sealed class DebugTools : IDebugTools
{
    public bool RecordsForcedWins => DebugMatch3Settings.IsDebugRecording;

    /// <summary>Switches the tools on, and with them the debug, logging and cheat flags.</summary>
    public static void Install() => DebugHooks.Tools = new DebugTools();

    // The content bundles list only the game's templates, so the view is built here instead of being loaded.
    public void RegisterScreens(IScreenRegisterer screens) =>
        screens.RegisterView<DebugScreenControllerWrapper, IDebugScreenViewPresenter>(
            ScreenType.DebugScreen, DebugViewPresenter.FindOrCreate);

    public void AddConsole(IIncrementalContext context)
    {
        // The canvas becomes a sibling of the engine container, not its child.
        SceneObject managers = DebugLayout.Canvas(
            context.Resolve<IEngineContainer>().SceneObject.Transform.Parent, "DebugManagers", CanvasOrder.Popups);
        // The view resolves InputConsole when it is initialized, so both have to be in the same
        // context. The console is added first, and RegisterContext comes after both.
        context.AddServiceToRegister(new InputConsole());
        context.AddServiceToRegister(InputConsoleView.Create(managers));
        context.RegisterContext();
    }

    public IDebugHudPanel AddHudPanel(SceneObject area) => DebugHudPanel.Create(area);

    /// <summary>
    /// Picks the tool by the host's runtime type. A host of another type is left as it is, without
    /// an error.
    /// </summary>
    public void Attach(Component host, IContext context)
    {
        switch (host)
        {
            case LevelController level:
                LevelControllerDebugMenu.Attach(level, context);
                break;
            case IapPurchaseViewPresenter purchase:
                InvalidateSessionButton.Attach(purchase, context);
                break;
            case UnifiedGameEventWidget widget:
                // The uid is passed as a delegate, so the panel follows the widget when its event
                // changes. The widget itself is passed too, to show the new score.
                new GameEventDebugPanel(context, () => widget.EventUid, widget).AttachTo(widget);
                break;
            case CompetitionEventsHud button:
                new GameEventDebugPanel(context, () => button.EventUid, widget: null).AttachTo(button);
                break;
            case RaceEventHud button:
                // The race and team panels get the uid as a plain string, so they keep the event
                // that the button had at this moment.
                new RaceEventDebugPanel(context, button._raceEventUid).AttachTo(button);
                break;
            case TeamEventHud button:
                new TeamCoopEventDebugPanel(context, button._teamEventUid).AttachTo(button);
                break;
        }
    }
}
