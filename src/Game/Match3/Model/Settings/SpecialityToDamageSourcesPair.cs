/*
 * Gives one tile speciality its hit limits, with defaults for damage sources that DamageSources
 * lacks.
 */
namespace Tilewind.Match3.Model.Settings;

public sealed class SpecialityToDamageSourcesPair
{
    public string TileSpeciality { get; set; } = "";

    public List<DamageSourceCountPair>? DamageSources { get; set; }

    public int DefaultLimit { get; set; }

    public int DefaultDamagePerHit { get; set; }
}
