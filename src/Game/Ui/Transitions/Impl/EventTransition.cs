/*
 * Covers the way to a side map with a prefab belonging to the current event, and falls back to the
 * inherited transition when there is no such event or its settings hold no prefab. Init supplies
 * the event manager and Setup the resource manager; until both are there, Begin takes the
 * fallback.
 */
using Tilewind.App.Contexts;
using Tilewind.Config;
using Tilewind.Meta.GameEvents;
using Tilewind.Ui.Screens;

namespace Tilewind.Ui.Transitions.Impl;

/// <summary>Shows what came with the event whose side map the player goes to.</summary>
public sealed class EventTransition : DefaultTransition
{
    private readonly Dictionary<string, TransitionPrefab> _transitionByEvent = [];
    private IGameEventResourceManager? _eventResourceManager;
    private IGameEventManager? _gameEventManager;

    public override bool AllowShowingProgressBar => false;

    public override bool AllowShowingTips => false;

    public override void Init(TransitionData data, IConfig config, UiRect transitionsHolder, IGameEventManager? gameEventManager)
    {
        base.Init(data, config, transitionsHolder, gameEventManager);
        _gameEventManager = gameEventManager;
    }

    public override void Setup(IContext context) => _eventResourceManager = context.Resolve<IGameEventResourceManager>();

    public override bool Begin(ITransitionScreen screen, string uid, ScreenType previousScreen)
    {
        GameEventBase? gameEvent = _gameEventManager?.GetCurrentSideMapEvent();
        if (gameEvent is null || _eventResourceManager?.GetSettings(gameEvent.Uid)?.TransitionPrefab is not { } template)
            return base.Begin(screen, uid, previousScreen);

        // One copy is kept per event Uid and used again; a new one replaces it when the kept one
        // is no longer alive.
        if (!_transitionByEvent.TryGetValue(gameEvent.Uid, out TransitionPrefab? transition) || !transition.IsAlive())
            _transitionByEvent[gameEvent.Uid] = transition = Instantiate(template.SceneObject);

        transition.InitEvent(gameEvent);
        Show(transition);
        return true;
    }
}
