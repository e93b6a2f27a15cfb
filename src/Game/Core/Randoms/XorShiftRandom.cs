namespace Tilewind.Core.Randoms;

/// <summary>Marsaglia's xorshift128 generator, which makes every random choice of the simulation.</summary>
public sealed class XorShiftRandom : NetRandom
{
    // The published start values but the first, whose place the seed takes.
    private const uint StartY = 362436069;
    private const uint StartZ = 521288629;
    private const uint StartW = 88675123;

    private uint _x;
    private uint _y;
    private uint _z;
    private uint _w;

    public XorShiftRandom()
        : this((ulong)RandomSeeds.Next())
    {
    }

    public XorShiftRandom(ulong seed) => Initialize(seed);

    /// <summary>Starts from a 64-bit seed; the sequence differs from that of the same seed given as 32 bits.</summary>
    public void Initialize(ulong seed)
    {
        _x = (uint)seed;
        _y = StartY;
        _z = 0;
        _w = StartW;
    }

    public void Initialize(uint seed)
    {
        _x = seed;
        _y = StartY;
        _z = StartZ;
        _w = StartW;
    }

    public override uint NextUInt32()
    {
        uint t = _x ^ (_x << 11);
        _x = _y;
        _y = _z;
        _z = _w;
        _w = _w ^ (_w >> 19) ^ t ^ (t >> 8);
        return _w;
    }

    public NetRandomGenerationValues GetRandomGenerationValues() => new(_x, _y, _z, _w);

    public void SetRandomGenerationValues(NetRandomGenerationValues values)
    {
        _x = values.MX;
        _y = values.MY;
        _z = values.MZ;
        _w = values.MW;
    }
}
