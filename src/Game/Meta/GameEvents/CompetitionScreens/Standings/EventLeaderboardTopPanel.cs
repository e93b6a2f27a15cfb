/*
 * Shows the league's skin on the backdrop images and the event's figure for that league; Init must
 * run before Refresh, because both the sprites and the figure depend on the resource manager it
 * resolves.
 */
using Tilewind.App.Contexts;
using Tilewind.Core.Components;
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Meta.GameEvents.Competitions;
using Tilewind.Ui.Effects;

namespace Tilewind.Meta.GameEvents.CompetitionScreens.Standings;

/// <summary>The league's backdrop and the event's figure above an event leaderboard.</summary>
public sealed class EventLeaderboardTopPanel : QzvComponent
{
    [Authored]
    internal UiImage[] _leagueIconImages = [];

    [Authored]
    internal GameEventReplaceableGo _gameEventReplaceableGo = null!;

    private IGameEventResourceManager _gameEventResourceManager = null!;

    public void Init(IContext context)
    {
        _gameEventResourceManager = context.Resolve<IGameEventResourceManager>();
        _gameEventReplaceableGo.Init(_gameEventResourceManager);
    }

    public void Refresh(string eventUid, League league)
    {
        string skin = league.ToSkinName();
        _gameEventResourceManager.ShowSprite(eventUid, skin, $"league skin '{skin}'", _leagueIconImages);
        _gameEventReplaceableGo.ShowComposition(eventUid, league);
    }

    /// <summary>
    /// Empties the backdrop images only; the figure keeps its last composition until the next
    /// Refresh.
    /// </summary>
    public void Clear() => Array.ForEach(_leagueIconImages, static image => image.Show(null));
}
