/*
 * Builds log strings from a tile's id, speciality and state; ToStringWithOrigin adds the origin to
 * ToConsole's coloured form.
 */
namespace Tilewind.Match3.Model.Tiles;

/// <summary>Text forms of tiles for logs and tests.</summary>
public static class TileText
{
    public static string ToColorString(this Tile tile, int width, bool isColored)
    {
        // Id 7 gives 007 for width 3; width 0, which ToConsole passes, adds no zeros.
        string id = tile.Id.ToString().PadLeft(width, '0');
        if (!isColored)
            return $"[{id} state={tile.State}]";

        string text = $"<color={tile.Kind.ToString().ToLowerInvariant()}>{id} {tile.Speciality} state={tile.State}</color>";
        // Black brackets mark a tile whose allowed damage lacks AdjacentGeneral.
        return tile.AllowedDamageSource.IsAnyOf(DamageSource.AdjacentGeneral)
            ? $"[{text}]"
            : $"<color=black>[{text}]</color>";
    }

    public static string ToConsole(this Tile tile) => tile.ToColorString(0, true);

    public static string ToStringWithOrigin(this Tile tile) => $"{tile.ToConsole()} {tile.Origin.ToConsole()}";
}
