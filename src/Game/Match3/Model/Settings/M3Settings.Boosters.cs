namespace Tilewind.Match3.Model.Settings;

public sealed partial class M3Settings
{
    public float InitialBoosterSpawnDelay { get; init; } = 0.3f;

    public float RocketSpeed { get; init; }

    public float RocketAcceleration { get; init; }

    public float PauseAfterRocketHit { get; init; } = 0.1f;

    public float TimeForOneLightning { get; init; } = 0.5f;

    public float TimeBetweenLightnings { get; init; } = 0.5f;

    /// <summary>How long two colour bombs take together.</summary>
    public float BoltBoltPause { get; init; } = 2.1f;

    public float FormationByBoltIntroTime { get; init; } = 0.9f;

    /// <summary>How strong colour bombs are when a level starts and no event boosts them.</summary>
    public float DiscoBallEffectDefaultValue { get; init; } = 1;

    public float BombBombActivationTime { get; init; }

    public float TukTukSpeed { get; init; }

    public float TukTukAcceleration { get; init; }

    public float TukTukCollectionDelay { get; init; } = 0.1f;

    public float TukTukDestroyDelay { get; init; } = 0.5f;

    public float VerticalBoosterSpeed { get; init; }

    public float VerticalBoosterAcceleration { get; init; }

    public float VerticalBoosterAnticipationDelay { get; init; }

    public float VerticalBoosterBoardHideDelay { get; init; }

    public float VerticalBoosterBoardRevealDelay { get; init; }

    public float HorizontalBoosterSpeed { get; init; }

    public float HorizontalBoosterAcceleration { get; init; }

    /// <summary>The column in which the horizontal booster starts.</summary>
    public float HorizontalBoosterOffset { get; init; }

    public float TimeForComet { get; init; } = 0.34f;

    public float TimeBetweenComets { get; init; } = 0.17f;

    /// <summary>In cells: how near something must fly by a tile to hit it.</summary>
    public float TileCollisionRadius { get; init; }

    /// <summary>From 0 to 1.</summary>
    public float ChanceToSpawnBombInBonusTime { get; init; } = 0.2f;

    // What a race for disco balls counts for each tile of a combination, and for a bonus at the end.
    public int DiscoRushSimpleTileMatch { get; init; } = 1;

    public int DiscoRushSpecialTileMatch { get; init; } = 1;

    public int DiscoRushEndGameSpawn { get; init; } = 5;

    public float DiscoBallStageDelayWhileUsingSuperDiscoBall { get; init; } = 1;

    public float RegularTilesStageDelayWhileUsingSuperDiscoBall { get; init; } = 0.5f;

    public float BoostersStageDelayWhileUsingSuperDiscoBall { get; init; } = 0.5f;

    public Tint DiscoBallRegularTilesOverlayColor { get; init; } = Tint.White;

    public Tint DiscoBallBoostersTilesOverlayColor { get; init; } = Tint.White;

    public Tint SuperDiscoBallRegularTilesOverlayColor { get; init; } = Tint.White;

    public Tint SuperDiscoBallBoostersTilesOverlayColor { get; init; } = Tint.White;

    public float DynamiteBlastSpeed { get; init; } = 9;
}
