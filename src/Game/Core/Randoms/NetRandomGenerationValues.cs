namespace Tilewind.Core.Randoms;

/// <summary>The four state words of a generator; draws go on from them exactly as they did when they were taken.</summary>
public readonly record struct NetRandomGenerationValues(uint MX, uint MY, uint MZ, uint MW)
{
    public override int GetHashCode()
    {
        unchecked
        {
            uint hash = MX;
            hash = (hash * 397) ^ MY;
            hash = (hash * 397) ^ MZ;
            hash = (hash * 397) ^ MW;
            return (int)hash;
        }
    }

    public override string ToString() => $"{MX}, {MY}, {MZ}, {MW}";
}
