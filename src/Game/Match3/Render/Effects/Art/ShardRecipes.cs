/*
 * Maps effect types to recipes that build short bursts out of flashes, rings, glows and flying
 * bits. A caller looks up a type in the table and runs the recipe on an FxSketch. The recipe adds
 * its layers one after another and ends with As, which names the pooled component that the
 * finished object carries. Two tile removals are methods of their own, because they also hand some
 * of their layers to that component, which needs references to them later.
 */
using Engine.Particles;
using Tilewind.Core.Pools;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Render.Effects.Simple;

namespace Tilewind.Match3.Render.Effects.Art;

/// <summary>Recipes for bursting tiles and for the impacts of projectiles.</summary>
internal static class ShardRecipes
{
    /// <summary>
    /// Built once, when the class is first used, and shared by its callers. An entry holds only the
    /// recipe, so nothing is drawn until it is invoked with a sketch. In this indexer form a second
    /// entry for the same type would silently replace the first instead of throwing.
    /// </summary>
    public static Dictionary<FxType, Action<FxSketch>> All { get; } = new()
    {
        [FxType.TileRemove] = TileRemove,
        [FxType.BoltTileDestroy] = BoltTileDestroy,
        [FxType.DestroyByBombBombCombo] = static fx =>
        {
            fx.Flash("ffd86a", size: 1.5f, seconds: 0.25f);
            fx.Puffs("ffe8c0", count: 3, size: 0.55f);
            fx.Bits("shard", count: 5, size: 0.24f, speed: 3.4f, color: "ff9a3c");
            fx.As<SingleAnimatorEffect>();
        },
        [FxType.PropellerDestroy] = static fx =>
        {
            fx.Glow("22e6d0", size: 2, seconds: 0.3f);
            fx.Ring("b8fff4", size: 2.4f, seconds: 0.32f);
            fx.Shards("propeller", count: 6, size: 1.1f, speed: 3.2f);
            fx.Flash("e0fffa", size: 1.9f, seconds: 0.24f);
            fx.Gusts("d8fff8", count: 4, size: 0.7f, speed: 3);
            fx.As<SingleAnimationEffect>();
        },
        [FxType.FireWorksDestroy] = static fx =>
        {
            fx.Glow("ff48b4", size: 2.4f, seconds: 0.35f);
            fx.Flash("fff2b0", size: 2, seconds: 0.26f);
            // Each colour is a burst of its own, so three colours at a count of 7 give 21
            // sparkles.
            foreach (string color in new[] { "ff48b4", "ffd21c", "22e6d0" })
                fx.Sparkles(color, count: 7, size: 0.34f, speed: 4, seconds: 0.7f);

            fx.As<SingleAnimationEffect>();
        },
        [FxType.CometStart] = static fx =>
        {
            fx.Flash("fff2b0", size: 1.4f, seconds: 0.25f);
            fx.Sparkles("ffd034", count: 6, speed: 2.4f);
            fx.As<SingleAnimationEffect>();
        },
        [FxType.CometExplosion] = static fx =>
        {
            fx.Glow("ffb01e", size: 2.2f, seconds: 0.35f);
            fx.Ring("fff2b0", size: 2.2f, seconds: 0.35f);
            fx.Flash("fffbe0", size: 2, seconds: 0.26f);
            // SpawnComet in CombinedFx releases this effect after 1 second, so the layers must be
            // over by then. The sparkles have the longest time given here, 0.6 seconds.
            fx.Sparkles("ffd034", count: 10, size: 0.36f, speed: 3.4f, seconds: 0.6f);
            fx.As<SingleAnimationEffect>();
        },
        [FxType.StarExplosion] = static fx =>
        {
            fx.Flash("fff2b0", size: 1.6f, seconds: 0.26f);
            fx.Ring("ffd034", size: 1.8f);
            fx.Sparkles("ffe680", count: 8, size: 0.34f, speed: 2.8f);
            fx.As<SingleAnimationEffect>();
        },
        [FxType.LightningHit] = static fx =>
        {
            fx.Glow("6ac8ff", size: 2.4f, seconds: 0.3f);
            fx.Flash("ffffff", size: 2.2f, seconds: 0.2f);
            fx.Ring("c8ecff", size: 2, seconds: 0.3f);
            // Held back by 0.05 seconds, a quarter of the flash's 0.2, so that the strike shows
            // before the smoke.
            fx.Puffs("dce6ff", count: 4, size: 0.5f, after: 0.05f);
            fx.Sparkles("8fdcff", count: 7, speed: 3);
            fx.As<SingleAnimationEffect>();
        },
        [FxType.BoostRevealExplosion] = static fx =>
        {
            fx.Ring("fff2b0", size: 1.9f);
            fx.Flash("ffffff", size: 1.6f, seconds: 0.25f);
            fx.Sparkles("ffd034", count: 8, speed: 2.6f);
            fx.As<ActivePoolItem>();
        },
        [FxType.BoosterSpawnFromBoltCombo] = static fx =>
        {
            fx.Glow("ff6ad0", size: 1.7f, seconds: 0.35f);
            fx.Flash("fff0fa", size: 1.5f);
            fx.Sparkles("ffb0ea", count: 6, speed: 2.2f);
            fx.As<SingleAnimationEffect>();
        },
        [FxType.TileStar] = static fx =>
        {
            fx.Glow("fff2b0", size: 0.9f, seconds: 0.25f);
            // SpawnStars in CombinedFx releases each star after 0.5 seconds. A time above that
            // would be cut off; this one leaves 0.1 to spare.
            fx.Sparkles("fffbe0", count: 2, size: 0.6f, speed: 0.8f, seconds: 0.4f);
            fx.As<SingleAnimationEffect>();
        },
    };

    /// <summary>Builds the removal of a plain tile. It plays hundreds of times in a level, so it is short and small.</summary>
    private static void TileRemove(FxSketch fx)
    {
        // This layer, the ring and the sparkles get no colour here, since they go to the effect as
        // its splash images.
        ParticleEffect burst = FxSketch.Paintable(fx.Flash(size: 1.5f, seconds: 0.16f));
        PictureShards pieces = fx.Shards("piece_white", count: 7, size: 0.82f, speed: 2.6f);
        ParticleEffect ring = FxSketch.Paintable(fx.Ring(size: 1.5f, seconds: 0.3f));
        // A smaller and shorter flash within the first, 0.85 against 1.5 in size. It is not handed
        // to the effect.
        fx.Flash(size: 0.85f, seconds: 0.13f);
        ParticleEffect sparkles = fx.Sparkles(count: 4, size: 0.26f, speed: 2.2f, seconds: 0.45f);
        fx.Gusts(count: 1, size: 0.42f, speed: 2.6f);
        // The layers must exist before this call, because the callback stores them in the new
        // component.
        fx.As<TileDestroyEffect>(effect =>
        {
            effect._splashImages = [burst, ring, sparkles];
            effect._pieces = pieces;
        });
    }

    private static void BoltTileDestroy(FxSketch fx)
    {
        ParticleEffect glow = FxSketch.Paintable(fx.Glow(size: 1.6f, seconds: 0.3f));
        PictureShards pieces = fx.Shards("piece_white", count: 7, size: 0.82f, speed: 2.8f);
        ParticleEffect sparkles = fx.Sparkles(count: 5, speed: 2.6f);
        fx.As<BoltTileDestroyEffect>(effect =>
        {
            effect._images = [glow, sparkles];
            effect._pieces = [pieces];
            // Read from the shards instead of written as a number, so the destroy time follows
            // when the shards' own time changes.
            effect.destroyTime = pieces.Seconds;
        });
    }
}
