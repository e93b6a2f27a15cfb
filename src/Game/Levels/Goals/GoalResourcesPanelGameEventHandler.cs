/*
 * Shows a number with the event's picture over the board when a match has collected score for a
 * timed event. Init resolves the services and starts loading one sprite for each active event
 * without waiting for it. OnGameEventScoreCollected then looks the sprite up by the event's uid
 * and spawns the effect. The sprite dictionary connects the two: an event whose picture is still
 * loading or has failed to load is passed over silently.
 */
using System.Numerics;
using Tilewind.App.Audio;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Content;
using Tilewind.Core.Components;
using Tilewind.Core.Extensions;
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Formats.Tables.Values;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Render;
using Tilewind.Match3.Render.Containers;
using Tilewind.Match3.Render.Effects.Simple;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.GameEvents.SideMaps;

namespace Tilewind.Levels.Goals;

/// <summary>Shows over the board what was collected for timed events.</summary>
public sealed class GoalResourcesPanelGameEventHandler : QzvComponent
{
    private const string LandingSound = "TileKindLanding";

    private readonly Dictionary<string, Sprite> _eventSprites = [];
    private GenericResourceProvider _genericResourceProvider = null!;
    private RendererContainers _rendererContainers = null!;
    private IGridController _gridController = null!;

    public void Init(IContext context)
    {
        _genericResourceProvider = context.Resolve<GenericResourceProvider>();
        _rendererContainers = context.Resolve<RendererContainers>();
        _gridController = context.Resolve<IGridController>();
        foreach (IGameEventMatch3Manager manager in context.Resolve<GameEventMatch3ManagersCollection>())
        {
            // The load is not awaited, so the level can go on without the pictures. LoadIcon
            // handles its own failures.
            if (manager.ActiveGameEvent is { Status: GameEventStatus.Active } gameEvent and not EndOfContentGameEvent)
                LoadIcon(gameEvent.Uid, GetIconName(gameEvent)).Forget();
        }
    }

    /// <summary>Does nothing while the event's sprite is not loaded.</summary>
    public void OnGameEventScoreCollected(string gameEventUid, Coords coords, int count)
    {
        // The sprite is checked first, so no effect is spawned that would have nothing to show.
        if (!_eventSprites.TryGetValue(gameEventUid, out Sprite? sprite)
            || _rendererContainers.SpawnFx<CollectEventTileAmountFleeting>(FxType.CollectEventTile) is not { } effect)
            return;

        effect.Transform.LocalPosition = new Vector3(_gridController.ToLocalPosition(coords), 0);
        effect.Setup(sprite, count);
        AudioProxy.PlaySound(LandingSound);
    }

    /// <summary>
    /// Collection and sweepstakes events name their icon after the current milestone, so the name
    /// holds for the moment of Init. Others use the uid without digits, up to the first underscore:
    /// "bloom12_7" becomes "bloom_" and gives "bloom_score_icon".
    /// </summary>
    private static string GetIconName(GameEventBase gameEvent) =>
        gameEvent.GameplayType is GameEventGameplayType.Collection or GameEventGameplayType.Sweepstakes
            ? $"{gameEvent.EventResourceId}_{gameEvent.GetScoreIconSpriteNameForCurrentMilestone()}"
            : $"{gameEvent.Uid.RemoveDigits()!.Split('_')[0]}_score_icon";

    private async Task LoadIcon(string gameEventUid, string name)
    {
        try
        {
            _eventSprites[gameEventUid] =
                await _genericResourceProvider.CacheAndLoadAsync<Sprite>(this, name, AssetLoadPriority.InQueue);
        }
        catch (Exception failure) when (failure is not OperationCanceledException)
        {
            // One missing picture costs just the numbers of that event. Cancellation is not
            // logged, as it is no failure.
            QzvDebug.LogError(LogCat.Match3, $"The event {gameEventUid} has no picture {name}: {failure.Message}");
        }
    }
}
