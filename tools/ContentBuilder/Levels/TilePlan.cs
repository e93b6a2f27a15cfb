/*
 * Describes a tile by its asset, kind, states and parameters, read word by word. Read offers each
 * word to TryRead and passes what is not understood to the caller, so that cells can refuse it and
 * spawners can read their own rules. Create then makes as many tiles from one plan as needed.
 */
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Model.Tiles.Kinds.Large;

namespace Tilewind.ContentBuilder.Levels;

/// <summary>A tile as a text describes it: "Sticker AdjacentHp=2", "Any ChainMod ChainLayerCount=1".</summary>
public sealed class TilePlan
{
    public const string AnyColour = "Any";

    /// <summary>
    /// Parameters whose value is a list of colours, such as "Red+Red", and not a number.
    /// </summary>
    private static readonly TileParamEnum[] s_colourParams =
    [
        TileParamEnum.SodaColors, TileParamEnum.DynamiteBoxColors, TileParamEnum.SquidsState,
        TileParamEnum.JellyFishColor, TileParamEnum.TukTukColor,
    ];

    private TilePlan()
    {
    }

    public TileAsset Asset { get; private set; } = TileAsset.Simple;

    public TileKinds Kind { get; private set; }

    public TileState Mods { get; private set; }

    public List<TileParam> Params { get; } = [];

    /// <summary>The tile; words that do not describe it go to <paramref name="readOther"/>, which refuses unknown ones.</summary>
    public static TilePlan Read(TextLine text, Action<TextLine> readOther)
    {
        var plan = new TilePlan();
        foreach (var word in text.Split(' '))
        {
            if (!plan.TryRead(word))
                readOther(word);
        }

        return plan;
    }

    /// <summary>Whether the first word of a text begins a tile.</summary>
    public static bool IsTile(TextLine text)
    {
        // Needs at least one word, because First throws on an empty sequence.
        var first = text.Split(' ').First();
        return first.Text == AnyColour || first.TryToName<TileAsset>() != null || first.TryToName<TileKinds>() != null;
    }

    /// <summary>
    /// Raising the grid's count gives each tile its own number. The parameters are copied, so tiles
    /// do not share the plan's list.
    /// </summary>
    public Tile Create(Grid grid) => TileFactory.CreateUnspecifiedTile(
        grid.TilesSpawnedCount++, TileOrigin.Default, Asset, Mods, Kind, [.. Params]);

    private static int ReadColours(TextLine text)
    {
        int colours = 0;
        int slot = 0;
        // Packs the colours into one int: the first goes to slot 0, the second to slot 1, and so
        // on.
        foreach (var colour in text.Split('+'))
            colours = ColorSlots.Set(colours, ColorSlots.Encode(colour.ToName<TileKinds>()), slot++);

        return colours;
    }

    private bool TryRead(TextLine word)
    {
        if (word.Text.Contains('='))
            return TryReadParam(word);

        // The order settles names found in several enums: asset first, then kind, then state. A
        // second asset or kind replaces the first, while states add up.
        if (word.Text == AnyColour)
            Kind = TileKinds.Undefined;
        else if (word.TryToName<TileAsset>() is { } asset)
            Asset = asset;
        else if (word.TryToName<TileKinds>() is { } kind)
            Kind = kind;
        else if (word.TryToName<TileState>() is { } mod)
            Mods |= mod;
        else
            return false;

        return true;
    }

    private bool TryReadParam(TextLine word)
    {
        var (name, value) = word.Cut('=');
        // An unknown name is no mistake yet: "Weight=9" returns false here and reaches the
        // spawner's own reader.
        if ((word with { Text = name }).TryToName<TileParamEnum>() is not { } param)
            return false;

        Params.Add(new TileParam(param, s_colourParams.Contains(param) ? ReadColours(value) : value.ToNumber()));
        return true;
    }
}
