/*
 * Formats a tile as text, plain or in colour tags, with ToConsole and ToStringWithOrigin building
 * on ToColorString.
 */
namespace Tilewind.Match3.Model.Tiles;

// Text forms for logs and tests.
public partial class Tile
{
    public override string ToString() => $"[{GeneralHelper.ToString(Kind)?[0]}{Id}<{State}> {{{Speciality}}} ]";

    public string ToColorString(int width, bool isColored)
    {
        // A width of 0, as ToConsole passes, adds no padding.
        string id = Id.ToString().PadLeft(width, '0');
        if (!isColored)
            return $"[{id} state={State}]";

        string text = $"<color={Kind.ToString().ToLowerInvariant()}>{id} {Speciality} state={State}</color>";
        // Black brackets mark a tile whose own allowed sources leave out adjacent hits.
        return AllowedDamageSource.IsAnyOf(DamageSource.AdjacentGeneral)
            ? $"[{text}]"
            : $"<color=black>[{text}]</color>";
    }

    public string ToConsole() => ToColorString(0, true);

    public string ToStringWithOrigin() => $"{ToConsole()} {Origin.ToConsole()}";
}
