/*
 * Maps effect types for collected items, arriving creatures and boosters to functions that draw
 * them on an FxSketch. Trails and lights are added first, then the picture or figure, and at the
 * end fx.As attaches the component and fills its fields. Movement over the board isn't described
 * here: the clips only scale, spin, lift or fade parts within the effect. Entries that differ only
 * in picture, colour or component share the factories Creature, Thing, Icon and Booster, which
 * return closures that run when a template is built.
 */
using System.Numerics;
using Engine.Clips;
using Tilewind.Core.Pools;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Art;
using Tilewind.Match3.Render.Effects.Creatures;
using Tilewind.Match3.Render.Effects.Simple;
using Tilewind.Match3.Render.Renderers.Plain;

namespace Tilewind.Match3.Render.Effects.Art;

/// <summary>Recipes for items and creatures that fly to the goals or onto the board.</summary>
internal static class CarriedRecipes
{
    /// <summary>
    /// The name of the animation that creatures loop; it has to exist in every rig that is passed
    /// to Creature.
    /// </summary>
    private const string FlyingClip = "flying";

    /// <summary>The skin for each kind of a coloured tile, by the number of the kind.</summary>
    private static readonly string[] s_colorSkins =
        [.. Enumerable.Range(0, (int)TileKinds.COUNT).Select(static kind => ((TileKinds)kind).GetSkinColor())];

    /// <summary>
    /// Has to stay below s_colorSkins: static initialisers run in the order of the text, and the
    /// squid entry reads that array while this table is filled. Above it, the entry would capture
    /// null.
    /// </summary>
    public static Dictionary<FxType, Action<FxSketch>> All { get; } = new()
    {
        [FxType.AnimalRelease] = static fx =>
        {
            fx.Wake("spark", "fff2b0", perSecond: 16);

            // Animals are drawn for the layer of a tile.
            SceneObject holder = fx.Part("Animal");
            // Undoes the tile layer's measure, so that an animal drawn TileArt.Cell wide comes out
            // one unit wide in the effect.
            holder.Transform.LocalScale = new Vector3(1 / TileArt.Cell, 1 / TileArt.Cell, 1);
            fx.As<AnimalReleaseEffect>(effect => effect._holder = holder.Transform);
        },
        [FxType.BirdAppear] = Creature<BirdAppearEffect>("BirdTile", "d8fffb"),
        [FxType.ChickenAppear] = Creature<ChickenAppearEffect>("ChickenTile", "fff2b0", "yellow", "blue", "pink"),
        [FxType.BeeAppear] = Creature<BeeAppearEffect>("BeeTile", "ffe27a", "honey", "sky", "rose"),
        [FxType.SquidGoal] = Creature<SquidGoalEffect>("SquidTile", "c8e8ff", s_colorSkins),
        [FxType.ToadGoal] = Creature<ConfigurableAppearEffect>("ToadTile", "d8ffb0"),
        [FxType.BananaAppear] = Thing("banana", "fff2a0", turns: 1),
        [FxType.MoneyBagGoal] = Thing("coin", "fff2b0", turns: 0),
        [FxType.MagicHatGoal] = Thing("Rabbit_Sprite", "eaa6ff", turns: 0),
        [FxType.DoFlyResource] = Icon("ffe6a0"),
        [FxType.DoFlyStar] = Icon("fff2b0"),
        [FxType.CollectEventTile] = static fx =>
        {
            fx.Sparkles("ffd0f0", count: 10, size: 0.4f, speed: 2);
            // Picture and text are children of one label, so the clip below can scale, lift and
            // fade them together. The picture sits left of the centre and the amount right of it,
            // empty until the effect is given a number.
            SceneObject label = fx.Part("Label", static label => label.Picture("Thing", "event_badge", 0.8f, new(-0.35f, 0)));
            UiText amount = fx.Ui.Text(label, "Amount", "", fontSize: 0.5f, size: new Vector2(1.2f, 0.8f), at: new(0.5f, 0));
            amount.Font = Fonts.Heading;
            amount.Ink = new TextInk { OutlineWidth = 0.06f, OutlineColor = Tint.Parse("4a1240"), Drop = 0.03f };
            // The label pops to 1.2 within 0.18 seconds, settles, and fades from 0.8 to 1.1 while
            // it rises. The call at the very end names a method of the component attached below,
            // so clip and component have to change together.
            fx.Plays(1.1f, static clip => clip
                .Scale("Label", (0, 0.2f), (0.18f, 1.2f), (0.3f, 1), (0.8f, 1), (1.1f, 0.7f))
                .Move("Label", PartValue.Y, (0, 0), (1.1f, 0.9f))
                .Move("Label", PartValue.Alpha, (0.8f, 1), (1.1f, 0))
                .Call(1.1f, nameof(CollectEventTileAmountFleeting.OnAnimationEnded)));
            fx.As<CollectEventTileAmountFleeting>(effect =>
                (effect._sprite, effect._amountText) = (label.GetInChildren<UiImage>(includeInactive: true)!, amount));
        },
        [FxType.SlotMachineBombAppear] = Booster("bomb", angle: 0),
        [FxType.SlotMachineLineBreakerAppear] = Booster("line_breaker", angle: 0),
        [FxType.SlotMachineColumnBreakerAppear] = Booster("line_breaker", angle: 90),
        [FxType.SlotMachinePropellerAppear] = Booster("propeller", angle: 0),
        [FxType.SlotMachineColorBombAppear] = static fx =>
        {
            fx.Light("Glow", "halo", size: 1.5f, color: "ff8ae0");
            UiImage ball = fx.Picture("Ball", "color_bomb");
            fx.Wake("spark", "ffd0f4", perSecond: 20);
            fx.As<SlotMachineDiscoBallEffect>(effect =>
            {
                // Both ball sprites are stored in the template, so the component can switch
                // between them without looking up a picture.
                effect._discoBallImage = ball;
                effect._regularDiscoBallSprite = TileArt.Picture("color_bomb");
                effect._superDiscoBallSprite = TileArt.Picture("color_bomb_super");
            });
        },
    };

    /// <summary>
    /// Draws a creature with its trail and attaches T to play it. Without skin arguments the
    /// component receives an empty array, not null. The squid passes s_colorSkins itself, not a
    /// copy, so its entries must stay in the order of the TileKinds numbers.
    /// </summary>
    private static Action<FxSketch> Creature<T>(string rig, string color, params string[] skins)
        where T : AppearEffect, new() => fx =>
        {
            fx.Ribbon(color, width: 0.34f, seconds: 0.28f);
            fx.Wake("spark", color, perSecond: 14);
            SkeletonView figure = fx.Figure(rig);
            fx.As<T>(effect =>
            {
                effect._sk = figure;
                effect._animationLoopName = FlyingClip;
                effect._skinsNames = skins;
            });
        };

    /// <summary>
    /// Draws a lifeless item that pulses while it flies; with zero turns it keeps upright.
    /// </summary>
    private static Action<FxSketch> Thing(string picture, string color, float turns) => fx =>
    {
        fx.Ribbon(color, width: 0.34f, seconds: 0.28f);
        fx.Wake("spark", color, perSecond: 14);
        fx.Picture("Thing", picture, size: 0.85f);
        // The scale starts and ends at 1 and the turns are whole numbers, so the loop repeats
        // without a jump. The banana turns once every 0.6 seconds.
        fx.Plays(0.6f, clip => clip.Scale("Thing", (0, 1), (0.3f, 1.08f), (0.6f, 1)).Spin("Thing", turns), loops: true);
        fx.As<ConfigurableEffectBase>();
    };

    /// <summary>Shows whatever picture it is given, in the size of a cell.</summary>
    private static Action<FxSketch> Icon(string color) => fx =>
    {
        fx.Ribbon(color, width: 0.16f, seconds: 0.14f);
        fx.Wake("spark", color, perSecond: 14, size: 0.2f);
        // The sprite is created without a picture and one cell large; the renderer attached below
        // gets it as its tile image.
        WorldSprite icon = fx.Ui.Object(fx.Root, "Icon", Vector2.One).Add<WorldSprite>(image => image.Size = Vector2.One);
        fx.As<ActivePoolItem>();
        fx.As<NormalTileRenderer>(renderer => renderer._tileImage = icon);
    };

    private static Action<FxSketch> Booster(string picture, float angle) => fx =>
    {
        fx.Light("Glow", "halo", size: 1.5f, color: "ffd86a");
        // Turns the picture alone, so the row picture also serves for the column breaker at 90
        // degrees while the glow stays as it is.
        fx.Picture("Booster", picture).Transform.LocalAngle = angle;
        fx.Wake("spark", "fff2b0", perSecond: 20);
        fx.As<ActivePoolItem>();
    };
}
