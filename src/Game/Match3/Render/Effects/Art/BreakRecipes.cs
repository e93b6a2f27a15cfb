/*
 * Maps effect types for broken or removed obstacles to functions that draw them on an FxSketch.
 * The factory methods run while the table is filled and return closures, so nothing is drawn until
 * a caller invokes an entry with a sketch. A recipe first adds its particles and parts, then
 * attaches its effect component through fx.As, handing over the objects it made where that
 * component has fields for them. The material decides what the pieces look like, and the force
 * constants set how strong the burst is. Squid and TNT need no parameters, so their methods stand
 * in the table directly.
 */
using Engine.Particles;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Render.Components;
using Tilewind.Match3.Render.Effects.Creatures;
using Tilewind.Match3.Render.Effects.Simple;

namespace Tilewind.Match3.Render.Effects.Art;

/// <summary>Recipes for obstacles that lose a layer or are destroyed.</summary>
internal static class BreakRecipes
{
    /// <summary>
    /// Sets the length of the size list in SquidDestroy, which draws one variant per width from 1
    /// up to this number.
    /// </summary>
    private const int LargestSquid = 3;
    /// <summary>
    /// Used where the obstacle survives the hit, and in Tinted for the material's own pieces, so it
    /// stays below CellForce.
    /// </summary>
    private const float CrackForce = 0.6f;
    private const float CellForce = 1;
    /// <summary>
    /// Must stay a compile-time constant, because it is the default value of a parameter of Large.
    /// </summary>
    private const float LargeForce = 2.4f;
    /// <summary>
    /// The giant piñata entries pass this explicitly in place of the default of Large.
    /// </summary>
    private const float HugeForce = 5.4f;

    /// <summary>
    /// Filled once, when the class is first used, and shared after that. Entries are set through
    /// the indexer, so a key written twice here would silently keep the later recipe. A "with"
    /// expression makes a changed copy of a material and leaves the shared one as it is.
    /// </summary>
    public static Dictionary<FxType, Action<FxSketch>> All { get; } = new()
    {
        // Covers on tiles.
        [FxType.IceCubeRemoval] = Break(Material.Ice, "ice_1"),
        [FxType.IceCubeSecondLayerRemove] = Crack(Material.Ice),
        [FxType.IceCubeThirdLevelRemove] = Crack(Material.Ice),
        [FxType.ChainRemove] = Break(Material.Metal, "chain_1"),
        [FxType.ChainSecondLayerRemove] = Break(Material.Metal, "chain_link_2"),
        [FxType.ChainThirdLayerRemove] = Break(Material.Metal, "chain_link_3"),
        [FxType.SandRemove] = Break(Material.Sand, "sand"),
        [FxType.VaseDestroy] = Break(Material.Clay, "vase_1"),
        [FxType.VaseSecondLayerRemove] = Crack(Material.Clay),
        [FxType.VaseThirdLayerRemove] = Crack(Material.Clay),

        // Blockers that fill a cell.
        [FxType.StickerRemove] = Sticker("crate_1", "slate_1", isLast: true),
        [FxType.StickerSecondLayerRemove] = Sticker("", "", isLast: false),
        [FxType.StickerThirdLayerRemove] = Sticker("", "", isLast: false),
        [FxType.ColorCrateDestroy] = Tinted(Material.Wood, isLast: true),
        [FxType.ColorCrateSecondLayerRemove] = Tinted(Material.Wood, isLast: false),
        [FxType.ColorCrateThirdLayerRemove] = Tinted(Material.Wood, isLast: false),
        [FxType.WatermelonDestroy] = Break(Material.Juice, "watermelon_1"),
        [FxType.WatermelonSecondLayerRemove] = Crack(Material.Juice),
        [FxType.WatermelonThirdLayerRemove] = Crack(Material.Juice),
        [FxType.FrameRemoval] = Break(Material.Wood, "pane_1"),
        [FxType.FrameLayerRemoval] = Crack(Material.Glass),
        [FxType.PinataRemoval] = Party(),
        [FxType.LitterDestroy] = Break(Material.Paper with { Color = "ffffff" }, ""),
        [FxType.MoneyBagDestroy] = Break(Material.Gold, ""),
        [FxType.PenguinDestroy] = Break(Material.Ice, ""),
        [FxType.EggDestroy] = Break(Material.Shell, "egg_1"),
        [FxType.EggLayerRemove] = Crack(Material.Shell),
        [FxType.FlowerPotDestroy] = Break(Material.Petals, "pot"),
        [FxType.FlowerPotLayerRemove] = Crack(Material.Clay with { Color = "3aa0ee" }),

        // Creatures leave in a cloud, unhurt.
        [FxType.BirdDestroy] = Leave(Material.Feathers with { Color = "3ad6d0" }),
        [FxType.SheepDestroy] = Leave(new Material("puff", "ffffff", "ffffff", Count: 6)),
        [FxType.BananaDestroy] = Break(Material.Juice with { Color = "ffe04a", Dust = "fff6c0" }, "banana"),
        [FxType.ChickenDestroy] = Leave(Material.Feathers with { Color = "ffe04a" }),
        [FxType.BeeDestroy] = Leave(new Material("sparkle", "ffc81e", "fff2b0")),
        [FxType.MoleDestroy] = Leave(Material.Sand with { Color = "a8703c", Dust = "e8c8a0" }),

        // The ground.
        [FxType.BackgroundRemove] = Blow(Material.Leaves),
        [FxType.BackgroundDoubleRemove] = Blow(Material.Leaves),
        [FxType.PetalRemove] = Blow(Material.Petals),
        [FxType.IvyDestroy] = Break(Material.Leaves, "ivy_leaf"),
        [FxType.DestructibleWallSingleRemove] = Crack(Material.Wood),
        [FxType.DestructibleWallDoubleRemove] = Crack(Material.Wood),
        [FxType.DestructibleWallTripleRemove] = Crack(Material.Wood),

        // Large obstacles, hit by hit.
        [FxType.BushTileHideLayer1] = Large(Material.Leaves),
        [FxType.BushTileHideLayer2] = Large(Material.Leaves),
        [FxType.BushTileHideLayer3] = Large(Material.Leaves),
        [FxType.BushTileHideLayer4] = Large(Material.Leaves),
        [FxType.BushTileHideLayer5] = Large(Material.Leaves),
        [FxType.SafeTileHideLayer1] = Large(Material.Gold),
        [FxType.SafeTileHideLayer2] = Large(Material.Metal),
        [FxType.SafeTileHideLayer3] = Large(Material.Metal),
        [FxType.SafeTileHideLayer4] = Large(Material.Metal),
        [FxType.SafeTileHideLayer5] = Large(Material.Metal),
        [FxType.GiantPinataTileHideLayer1] = Large(Material.Paper with { Color = "ffd21c" }, HugeForce),
        [FxType.GiantPinataTileHideLayer2] = Large(Material.Paper, HugeForce),
        [FxType.GiantPinataTileHideLayer3] = Large(Material.Paper with { Color = "22e6d0" }, HugeForce),
        [FxType.GiantPinataTileHideLayer4] = Large(Material.Paper with { Color = "b44cf4" }, HugeForce),
        [FxType.SlotMachineTileHideLayer1] = Large(Material.Gold),
        [FxType.SlotMachineTileHideLayer2] = Large(Material.Glass),
        [FxType.SlotMachineTileHideLayer3] = Large(Material.Metal),
        [FxType.SlotMachineTileHideLayer4] = Large(Material.Metal),
        [FxType.BowlingPin1] = Break(Material.Plain, "bowling_pin"),
        [FxType.BowlingPin2] = Break(Material.Plain, "bowling_pin"),
        [FxType.BowlingPin3] = Break(Material.Plain, "bowling_pin"),
        [FxType.BowlingPin4] = Break(Material.Plain, "bowling_pin"),
        [FxType.BowlingPin5] = Break(Material.Plain, "bowling_pin"),
        [FxType.BowlingPin6] = Break(Material.Plain, "bowling_pin"),
        [FxType.BowlingTileDestroy] = Large(Material.Wood),
        [FxType.SodaBottleDestroy] = Tinted(Material.Glass, isLast: true),
        [FxType.SodaTileDestroy] = Large(Material.Wood),
        [FxType.IceBarLayerRemove] = Crack(Material.Ice),
        [FxType.IceBarTileDestroy] = Large(Material.Ice),
        [FxType.MetalBarLayerRemove] = Crack(Material.Metal),
        [FxType.MetalBarTileDestroy] = Large(Material.Metal),
        [FxType.DynamiteBoxTileDestroy] = Explode(),
        [FxType.ShelfItemDestroy] = Crack(Material.Clay),
        [FxType.ShelfTileDestroy] = Large(Material.Wood),
        [FxType.JellyFishTileDestroy] = Large(Material.Water),
        [FxType.GoldenScarabEmpty] = Crack(Material.Sand),
        [FxType.GoldenScarabFull] = Crack(Material.Gold with { Bits = "sparkle" }),
        [FxType.GoldenScarabDestroy] = Break(Material.Sand, "scarab_hollow"),
        [FxType.GondolaDestroy] = Large(Material.Water),
        [FxType.FireWorksRemoveLayer] = Crack(Material.Paper),
        [FxType.FireWorksTileDestroy] = Party(),

        // Effects in the size or colour of the removed part.
        [FxType.SquidHit] = Tinted(Material.Water, isLast: false),
        [FxType.SquidDestroy] = SquidDestroy,
        [FxType.TntDestroy] = TntDestroy,
    };

    /// <summary>Returns the recipe for the last layer, in which the sprite itself shatters.</summary>
    private static Action<FxSketch> Break(Material material, string picture) => fx =>
    {
        // An empty name means that there is no sprite to shatter: litter, money bag and penguin
        // pass "" and show only the pieces of their material.
        if (picture.Length > 0)
            fx.Shards(picture, count: 8);

        material.Break(fx, CellForce);
        fx.As<SingleAnimatorEffect>();
    };

    /// <summary>Returns the recipe for a hit that does not destroy the obstacle.</summary>
    private static Action<FxSketch> Crack(Material material) => fx =>
    {
        // No shards here, since the obstacle's sprite stays on the board; only the material's
        // pieces fly, at 0.6 of the force of a full break.
        material.Break(fx, CrackForce);
        fx.As<SingleAnimatorEffect>();
    };

    /// <summary>Returns the recipe for breaking an obstacle of several cells; the default force is for two by two.</summary>
    private static Action<FxSketch> Large(Material material, float force = LargeForce) => fx =>
    {
        // One burst serves the whole obstacle, so its size comes from the force alone: 2.4 by
        // default, 5.4 for the giant piñata.
        material.Break(fx, force);
        fx.As<SingleAnimatorEffect>();
    };

    /// <summary>
    /// Reads the material's fields directly instead of calling its Break, and never calls Shards,
    /// so the creature's picture isn't shown in pieces. The material's Count sets only the number
    /// of bits; the 6 puffs and 3 sparkles are the same for all creatures.
    /// </summary>
    private static Action<FxSketch> Leave(Material material) => fx =>
    {
        fx.Puffs(material.Dust, count: 6, size: 0.62f);
        fx.Bits(material.Bits, material.Count, size: 0.3f, speed: 2.4f, material.Color);
        fx.Sparkles(material.Dust, count: 3);
        fx.As<SingleAnimatorEffect>();
    };

    /// <summary>Returns the recipe for a layer that the wind blows away.</summary>
    private static Action<FxSketch> Blow(Material material) => fx =>
    {
        // The same burst as a Break without a picture, but run by SingleAnimationEffect instead of
        // SingleAnimatorEffect.
        material.Break(fx, CellForce);
        fx.As<SingleAnimationEffect>();
    };

    /// <summary>Returns a break effect that the game tints at run time.</summary>
    private static Action<FxSketch> Tinted(Material material, bool isLast) => fx =>
    {
        // The flash goes through Paintable, and the dust and paint below are requested without a
        // colour, because the colour is only known when the effect is shown. A last layer gets
        // larger and more numerous particles than a mere hit.
        ParticleEffect flash = FxSketch.Paintable(fx.Flash(size: isLast ? 1.4f : 1));
        ParticleEffect dust = fx.Puffs(count: isLast ? 5 : 3, size: isLast ? 0.6f : 0.45f);
        // Materials compare by value, so a copy of Wood with another colour would no longer match
        // here and would throw drops instead of shards.
        ParticleEffect paint = fx.Bits(material == Material.Wood ? "shard" : "drop", isLast ? 9 : 5);
        // Water consists of the tinted drops alone. Other materials add their own pieces in their
        // own colours: a destroyed soda bottle throws 9 tinted drops and, on top, glass at force
        // 0.6.
        if (material != Material.Water)
            material.Break(fx, CrackForce);

        // Both components must receive the same three systems. The pieces from the material are
        // left out of the lists, so they keep the colour of their material.
        fx.As<SingleAnimatorEffectWithColoredParticles>(effect => effect._particleSystems = [flash, dust, paint]);
        fx.As<EffectDisplayStateConfiguratorComponent>(state => state._particles = [flash, dust, paint]);
    };

    /// <summary>
    /// Draws a wooden and a stone version of the same hit into two parts and gives both to the
    /// component, since the recipe isn't told which kind of sticker breaks. The picture names are
    /// read only when isLast is true, which is why the entries for the upper layers can pass "".
    /// </summary>
    private static Action<FxSketch> Sticker(string crate, string slate, bool isLast) => fx =>
    {
        SceneObject wood = fx.Part("Crate", _ => Throw(crate, Material.Wood));
        SceneObject stone = fx.Part("Slate", _ => Throw(slate, Material.Stone));
        // Only the crate starts active, so the two versions don't burst together before the
        // component has chosen between them.
        stone.SetActive(false);
        fx.As<SingleAnimatorEffectSticker>(effect => (effect._crateParticles, effect._slateParticles) = ([wood], [stone]));

        void Throw(string picture, Material material)
        {
            // Unlike Break, this doesn't test for an empty name, so an entry with isLast set must
            // name both pictures.
            if (isLast)
                fx.Shards(picture, count: 8);

            material.Break(fx, isLast ? CellForce : CrackForce);
        }
    };

    /// <summary>
    /// Confetti in place of a material, for obstacles that end in a celebration.
    /// </summary>
    private static Action<FxSketch> Party() => fx =>
    {
        fx.Flash("fff2b0", size: 1.6f);
        fx.Puffs("ffffff", count: 3);
        // One burst for each colour, as a call takes a single colour: 4 colours of 4 pieces make
        // 16 in all.
        foreach (string color in new[] { "ff5ac0", "22e6d0", "ffd21c", "7a6cff" })
            fx.Bits("confetti", count: 4, size: 0.22f, speed: 3.6f, color);

        fx.As<SingleAnimationEffect>();
    };

    /// <summary>
    /// Layers glow, flash and ring, which start at once, under smoke that follows 0.08 seconds
    /// later so that it doesn't hide the first light. The smoke is also the last of the timed
    /// layers to end, at about 0.78 seconds.
    /// </summary>
    private static Action<FxSketch> Explode() => fx =>
    {
        fx.Glow("ff8a1e", size: 4, seconds: 0.4f);
        fx.Flash("ffe680", size: 3.6f, seconds: 0.3f);
        fx.Ring("fff2b0", size: 4.4f, seconds: 0.4f);
        fx.Puffs("5a4a78", count: 8, size: 1.1f, speed: 3, after: 0.08f, seconds: 0.7f);
        fx.Bits("splinter", count: 14, size: 0.4f, speed: 5.5f);
        fx.Sparkles("ffb84a", count: 10, speed: 4);
        fx.As<SingleAnimatorEffect>();
    };

    /// <summary>
    /// Prepares one part for each possible width, as the width of the squid isn't known when the
    /// template is built. The index in the list is the width minus one.
    /// </summary>
    private static void SquidDestroy(FxSketch fx)
    {
        SceneObject[] sizes = new SceneObject[LargestSquid];
        for (int i = 0; i < sizes.Length; i++)
        {
            // Declared inside the loop, so each lambda captures its own width and cells.
            int width = i + 1;
            int cells = width * width;
            sizes[i] = fx.Part($"Size{width}", _ =>
            {
                // The counts grow with the area and the speeds with the width. Width 1 gives 5
                // puffs and 8 drops, width 2 gives 8 and 14, and width 3 gives 13 and 24, with
                // puff speeds of 1.6, 3.2 and 4.8.
                fx.Puffs("3a2a78", count: 4 + cells, size: 0.8f, speed: 1.6f * width);
                fx.Bits("drop", count: 6 + (2 * cells), speed: 3 + width, color: "6a4ae0");
            });
            // Leaves only the smallest size active, so that a fresh copy doesn't burst in all
            // sizes at once.
            sizes[i].SetActive(i == 0);
        }

        fx.As<SquidDestroyEffect>(effect => effect._particlesBySizeList = sizes);
    }

    /// <summary>
    /// Draws the blast in one basic size and leaves the rest to a scaler, so one template can serve
    /// blasts of different extent.
    /// </summary>
    private static void TntDestroy(FxSketch fx)
    {
        ParticleEffect flash = fx.Flash("ffe680", size: 1.9f, seconds: 0.26f);
        ParticleEffect glow = fx.Glow("ff7a1e", size: 2, seconds: 0.35f);
        ParticleEffect smoke = fx.Puffs("5a4a78", count: 3, size: 0.8f, after: 0.06f, seconds: 0.6f);
        ParticleEffect wood = fx.Bits("splinter", count: 4, size: 0.34f, speed: 4);
        // Splits the systems into light and debris, so that the scaler can treat the two groups
        // differently. It has to exist before the next step, which hands it to the effect.
        var scaler = fx.Root.Add<ParticleSystemEmitterSizeScaler>(found =>
            (found._flashes, found._debris) = ([flash, glow], [smoke, wood]));
        fx.As<ScaleableEffect>(effect => effect._scaler = scaler);
    }
}
