namespace Tilewind.Core.Randoms;

/// <summary>Marsaglia's xorshift128 generator, which makes every random choice of the simulation.</summary>
public sealed class XorShiftRandom : NetRandom
{
    // The published start values; the seed takes the place of the first.
    private const uint c_x = 123456789;
    private const uint c_y = 362436069;
    private const uint c_z = 521288629;
    private const uint c_w = 88675123;

    private uint m_x = c_x;
    private uint m_y;
    private uint m_z;
    private uint m_w;

    public XorShiftRandom()
        : this((ulong)Random.Shared.NextInt64())
    {
    }

    public XorShiftRandom(ulong seed) => Initialize(seed);

    /// <summary>Starts from a 64-bit seed; the sequence differs from that of the same seed given as 32 bits.</summary>
    public void Initialize(ulong seed)
    {
        m_x = (uint)seed;
        m_y = c_y;
        m_z = 0;
        m_w = c_w;
    }

    public void Initialize(uint seed)
    {
        m_x = seed;
        m_y = c_y;
        m_z = c_z;
        m_w = c_w;
    }

    public override uint NextUInt32()
    {
        uint t = m_x ^ (m_x << 11);
        m_x = m_y;
        m_y = m_z;
        m_z = m_w;
        m_w = m_w ^ (m_w >> 19) ^ t ^ (t >> 8);
        return m_w;
    }

    public NetRandomGenerationValues GetRandomGenerationValues() => new(m_x, m_y, m_z, m_w);

    public void SetRandomGenerationValues(NetRandomGenerationValues values)
    {
        m_x = values.MX;
        m_y = values.MY;
        m_z = values.MZ;
        m_w = values.MW;
    }
}
