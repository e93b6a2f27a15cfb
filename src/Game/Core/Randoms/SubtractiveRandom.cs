namespace Tilewind.Core.Randoms;

/// <summary>Knuth's subtractive generator, with the sequence that <see cref="Random"/> gives for a seed today.</summary>
/// <remarks>Written out because .NET does not promise to keep that sequence in later versions.</remarks>
internal sealed class SubtractiveRandom
{
    private const int SeedConstant = 161803398;
    private const int StateLength = 56;
    private const int Lag = 21;
    private const int WarmUpRounds = 4;

    private readonly int[] _state = new int[StateLength];
    private int _position;
    private int _laggedPosition = Lag;

    public SubtractiveRandom(int seed)
    {
        int last = SeedConstant - (seed == int.MinValue ? int.MaxValue : Math.Abs(seed));
        int next = 1;
        _state[StateLength - 1] = last;

        for (int i = 1; i < StateLength - 1; i++)
        {
            int place = Lag * i % (StateLength - 1);
            _state[place] = next;
            next = Wrap(last - next);
            last = _state[place];
        }

        for (int round = 0; round < WarmUpRounds; round++)
        {
            for (int i = 1; i < StateLength; i++)
                _state[i] = Wrap(unchecked(_state[i] - _state[1 + ((i + 30) % (StateLength - 1))]));
        }
    }

    /// <summary>An integer in [0, int.MaxValue).</summary>
    public int Next()
    {
        _position = Following(_position);
        _laggedPosition = Following(_laggedPosition);

        int sample = unchecked(_state[_position] - _state[_laggedPosition]);
        if (sample == int.MaxValue)
            sample--;

        return _state[_position] = Wrap(sample);
    }

    public int Next(int max)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(max);
        return (int)(NextFraction() * max);
    }

    public int Next(int min, int max)
    {
        ArgumentOutOfRangeException.ThrowIfGreaterThan(min, max);

        long range = (long)max - min;
        double fraction = range <= int.MaxValue ? NextFraction() : NextFractionForLargeRange();
        return (int)((long)(fraction * range) + min);
    }

    private static int Following(int position) => position + 1 < StateLength ? position + 1 : 1;

    private static int Wrap(int value) => value < 0 ? value + int.MaxValue : value;

    private double NextFraction() => Next() * (1.0 / int.MaxValue);

    // One draw has too few bits for ranges above int.MaxValue: a second one gives the sign.
    private double NextFractionForLargeRange()
    {
        double sample = Next();
        if (Next() % 2 == 0)
            sample = -sample;

        return (sample + (int.MaxValue - 1)) / ((2 * (uint)int.MaxValue) - 1);
    }
}
