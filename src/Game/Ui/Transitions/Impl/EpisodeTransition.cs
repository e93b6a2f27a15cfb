/*
 * Picks between two of the configured prefabs by whether the current episode scene counts as
 * visited. Setup must run first: GetRandomTransition reads the player through the manager resolved
 * there, and gives the chosen prefab the same context. CanBeEnded and ReadyToLoadScreen pass on
 * what the prefab in _transition says, and answer true when there is none.
 */
using Tilewind.App.Contexts;
using Tilewind.Meta.Episodes;
using Tilewind.Player;

namespace Tilewind.Ui.Transitions.Impl;

/// <summary>Shows the journey when the player goes to a scene for the first time, and otherwise the usual.</summary>
public sealed class EpisodeTransition : DefaultTransition
{
    private const int EpisodePrefabIndex = 1;
    private const int DefaultPrefabIndex = 0;

    private IContext _context = null!;
    private IPlayerManager _playerManager = null!;

    public override bool AllowShowingProgressBar => false;

    public override bool AllowShowingTips => false;

    public override bool CanBeEnded => _transition.OrNull()?.CanBeEnded ?? true;

    public override bool ReadyToLoadScreen => _transition.OrNull()?.ReadyToLoadScreen ?? true;

    public override void Setup(IContext context)
    {
        _context = context;
        _playerManager = context.Resolve<IPlayerManager>();
    }

    public override void End()
    {
        base.End();
        _transition.OrNull()?.Hide(immediately: false);
    }

    protected override TransitionPrefab GetRandomTransition()
    {
        string[] names = _data.Prefabs!;
        int index = names.Length < 2 || IsVisited() ? DefaultPrefabIndex : EpisodePrefabIndex;
        TransitionPrefab transition = _transitions[names[index]];
        transition.Init(_context);
        return transition;
    }

    private bool IsVisited()
    {
        // Contains runs first, so opened[^1] is not reached on an empty list. With a and b opened
        // and a current, the scene is visited; with b current, IsNewSceneVisited decides.
        IReadOnlyList<string> opened = _playerManager.Player?.OpenedEpisodeScenes ?? [];
        string? current = _playerManager.Player?.CurrentEpisodeScene;
        return opened.Contains(current) && (opened[^1] != current || EpisodicScenesManager.IsNewSceneVisited);
    }
}
