/*
 * Ties a damage source to two numbers whose setters accept any int.
 */
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Model.Settings;

public sealed class DamageSourceCountPair
{
    public DamageSource DamageSource { get; set; }

    public int Limit { get; set; }

    public int DamagePerHit { get; set; }
}
