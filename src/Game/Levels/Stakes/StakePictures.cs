using Tilewind.App.Contexts;
using Tilewind.Content;
using Tilewind.Formats.Tables.Values;
using Tilewind.Meta.ButlerGift;
using Tilewind.Meta.GameEvents;
using Tilewind.Ui.Look;

namespace Tilewind.Levels.Stakes;

/// <summary>Finds the pictures of what is at stake.</summary>
public sealed class StakePictures(IContext context)
{
    private readonly IGameEventManager _gameEventManager = context.Resolve<IGameEventManager>();
    private readonly IGameEventResourceManager _gameEventResourceManager = context.Resolve<IGameEventResourceManager>();
    private readonly IButlerGiftManager _butlerGiftManager = context.Resolve<IButlerGiftManager>();
    private readonly IAssetsManager _assetsManager = context.Resolve<IAssetsManager>();

    /// <summary>Returns the picture that came with the program. It stands in until the one of an event has loaded.</summary>
    public static Sprite? Find(LevelStakeKind kind) => LookPictures.Find(kind switch
    {
        LevelStakeKind.Life => "life",
        LevelStakeKind.SweepstakesEvent => "ticket",
        LevelStakeKind.RoyaleEvent => "balloon",
        LevelStakeKind.CollectionEvent => "cards",
        LevelStakeKind.SuperDiscoBall => "color_bomb_super",
        LevelStakeKind.DeduriPerks => "gift",
        LevelStakeKind.RaceEvent => "race-flag",
        _ => "trophy",
    });

    /// <summary>Loads the picture of the stake's event or gifts. Returns null if it has none, or if it can't be loaded.</summary>
    public async Task<Sprite?> LoadAsync(LevelStake stake)
    {
        if (stake.Kind == LevelStakeKind.DeduriPerks)
            return await _assetsManager.LoadSpriteAsync(_butlerGiftManager.GetLossPictureName());

        return _gameEventManager.FindGameEventByUid(stake.EventUid) is { } gameEvent
            ? await _gameEventResourceManager.GetSpriteAsync(gameEvent.Uid, GetName(stake, gameEvent))
            : null;
    }

    private static string GetName(LevelStake stake, GameEventBase gameEvent)
    {
        if (stake.Kind == LevelStakeKind.CompetitionEvent)
            return GameEventResKeys.Icon;

        return gameEvent.GameplayType is GameEventGameplayType.Collection or GameEventGameplayType.Sweepstakes
            ? gameEvent.GetScoreIconSpriteNameForCurrentMilestone()
            : GameEventResKeys.ScoreIcon;
    }
}
