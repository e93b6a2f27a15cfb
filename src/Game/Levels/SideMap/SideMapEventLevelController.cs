/*
 * Plays a side map round on the level screen, leaving the play itself to the base controller and
 * replacing what differs for the event. OnContextInitialized resolves the two managers, which
 * OnShow then uses to apply the event's palette, so the context has to come first. RunGame swaps
 * the usual level title for the event's, and the Create methods supply the booking and aftermath
 * of side map rounds.
 */
using Tilewind.App.Contexts;
using Tilewind.Levels.Play;
using Tilewind.Levels.Play.MainMap;
using Tilewind.Levels.Screens;
using Tilewind.Meta.GameEvents;

namespace Tilewind.Levels.SideMap;

/// <summary>Plays the rounds of an event with a map of its own.</summary>
public sealed class SideMapEventLevelController : LevelController
{
    private IGameEventManager _gameEventManager = null!;
    private IGameEventResourceManager _gameEventResourceManager = null!;

    public override void OnShow()
    {
        base.OnShow();
        string? eventUid = _gameEventManager.GetCurrentSideMapEvent()?.Uid;
        PaletteApplier.Apply(_gameEventResourceManager.GetSettings(eventUid)?.Palette);
    }

    public override void RunGame(bool skipLevelStartNarrative)
    {
        base.RunGame(skipLevelStartNarrative);
        // The base call can leave this controller destroyed, and then its titles must not be
        // touched.
        if (Destroyed)
            return;

        LevelTitle.SceneObject.SetActive(false);
        EventTitle.Enabled = true;
    }

    protected override void OnContextInitialized(IContext previousContext, IContext context)
    {
        base.OnContextInitialized(previousContext, context);
        _gameEventManager = context.Resolve<IGameEventManager>();
        _gameEventResourceManager = context.Resolve<IGameEventResourceManager>();
        // Without a current event the title stays empty.
        EventTitle.Text = _gameEventManager.GetCurrentSideMapEvent()?.NameText ?? "";
    }

    protected override Type GetBackgroundGetterType(IContext previousContext) => typeof(EventBasedBackgroundImageGetter);

    protected override LevelResultBooker CreateResultBooker(IContext context) => new SideMapResultBooker(context, Companions);

    protected override LevelAftermath CreateAftermath(IContext context, Action retry) => new SideMapAftermath(context, retry);
}
