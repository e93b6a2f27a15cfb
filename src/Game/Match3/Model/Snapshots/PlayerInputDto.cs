/*
 * Flattens the player's inputs into one set of simple fields and builds them again from it. ToDto
 * picks the fields by the input's class, and FromDto picks the class by inputType and, for items,
 * by itemType. The two switches mirror each other, so a new input needs an arm in both; otherwise
 * it turns into null on one of the ways. Fields that an input does not use keep their defaults.
 */
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Simulation.Inputs;

namespace Tilewind.Match3.Model.Snapshots;

/// <summary>One input of the player, as plain values.</summary>
public sealed class PlayerInputDto
{
    /// <summary>
    /// The cell of a tap or item, or the first cell of a swap. Rain and reshuffle have no cell and
    /// leave it at 0, 0.
    /// </summary>
    public int x0;
    public int y0;
    /// <summary>
    /// The second cell of a swap; FromDto reads it for no other input.
    /// </summary>
    public int x1;
    public int y1;
    public PlayerInputType inputType;
    /// <summary>
    /// Names the item when inputType is Item, and is null for swaps and taps. FromDto matches the
    /// exact text, including spellings such as "showel" and "ballon", so changing one in a single
    /// switch makes that item come back as null.
    /// </summary>
    public string? itemType;
    /// <summary>
    /// Only rain uses this.
    /// </summary>
    public float percent;
    /// <summary>
    /// True for a vertical line breaker, false for a horizontal one. Other inputs leave it false,
    /// and FromDto ignores it for them.
    /// </summary>
    public bool orientation;

    /// <summary>Converts an input, or returns null for one that cannot be stored.</summary>
    public static PlayerInputDto? ToDto(IPlayerInput? input) => input switch
    {
        PlayerInputSwap { CoordsPair: var pair } => new()
        {
            inputType = PlayerInputType.Swap,
            x0 = pair.FirstCoords.X,
            y0 = pair.FirstCoords.Y,
            x1 = pair.SecondCoords.X,
            y1 = pair.SecondCoords.Y,
        },
        PlayerInputSingleTap tap => OnCell(PlayerInputType.Tap, null, tap.TargetCoords),
        PlayerInputDoubleTap tap => OnCell(PlayerInputType.DTap, null, tap.TargetCoords),
        PlayerInputItemShovel item => OnCell(PlayerInputType.Item, "showel", item.TargetCoord),
        PlayerInputItemBallon item => OnCell(PlayerInputType.Item, "ballon", item.TargetCoord),
        PlayerInputItemCreateBomb item => OnCell(PlayerInputType.Item, "createBomb", item.TargetCoord),
        PlayerInputItemCreateColorBomb item => OnCell(PlayerInputType.Item, "createColorBomb", item.TargetCoord),
        PlayerInputItemCreateLineBreaker item => OnCell(
            PlayerInputType.Item,
            "createLineBreaker",
            item.TargetCoord,
            item.Direction == SimplifiedDirections.Vertical),
        PlayerInputItemVerticalBooster item => OnCell(PlayerInputType.Item, "verticalBooster", item.TargetCoord),
        PlayerInputItemHorizontalBooster item => OnCell(PlayerInputType.Item, "horizontalBooster", item.TargetCoord),
        PlayerInputItemRain rain => new() { inputType = PlayerInputType.Item, itemType = "rain", percent = rain.Percent },
        PlayerInputItemReshuffle => new() { inputType = PlayerInputType.Item, itemType = "reshuffle" },
        _ => null,
    };

    /// <summary>Restores an input, or returns null if the values describe none.</summary>
    public static IPlayerInput? FromDto(PlayerInputDto dto)
    {
        // Built before the input type is known; the arms for rain and reshuffle simply do not use
        // it.
        Coords target = new(dto.x0, dto.y0);
        return (dto.inputType, dto.itemType) switch
        {
            (PlayerInputType.Swap, _) => new PlayerInputSwap(new CoordsPair(target, new Coords(dto.x1, dto.y1))),
            (PlayerInputType.Tap, _) => new PlayerInputSingleTap(target),
            (PlayerInputType.DTap, _) => new PlayerInputDoubleTap(target),
            (PlayerInputType.Item, "showel") => new PlayerInputItemShovel(target),
            (PlayerInputType.Item, "ballon") => new PlayerInputItemBallon(target),
            (PlayerInputType.Item, "createBomb") => new PlayerInputItemCreateBomb(target),
            (PlayerInputType.Item, "createColorBomb") => new PlayerInputItemCreateColorBomb(target),
            (PlayerInputType.Item, "createLineBreaker") => new PlayerInputItemCreateLineBreaker(
                target,
                dto.orientation ? SimplifiedDirections.Vertical : SimplifiedDirections.Horizontal),
            (PlayerInputType.Item, "verticalBooster") => new PlayerInputItemVerticalBooster(target),
            (PlayerInputType.Item, "horizontalBooster") => new PlayerInputItemHorizontalBooster(target),
            (PlayerInputType.Item, "rain") => new PlayerInputItemRain(dto.percent),
            (PlayerInputType.Item, "reshuffle") => new PlayerInputItemReshuffle(),
            _ => null,
        };
    }

    private static PlayerInputDto OnCell(PlayerInputType type, string? item, Coords target, bool isVertical = false) => new()
    {
        inputType = type,
        itemType = item,
        x0 = target.X,
        y0 = target.Y,
        orientation = isVertical,
    };
}
