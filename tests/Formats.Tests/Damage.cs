namespace Tilewind.Formats.Tests;

/// <summary>Makes damaged files out of good ones, always the same ones for a seed.</summary>
internal static class Damage
{
    /// <summary>How many inputs a test tries. The environment variable DAMAGED_INPUTS sets it for a thorough run.</summary>
    public static int InputCount { get; } = int.Parse(Environment.GetEnvironmentVariable("DAMAGED_INPUTS") ?? "300");

    public static byte[] Apply(byte[] bytes, int seed)
    {
        var random = new Random(seed);
        int start = random.Next(bytes.Length);
        int end = Math.Min(bytes.Length, start + random.Next(64));

        switch (random.Next(5))
        {
            case 0:
                return bytes[..start];
            case 1:
                return [.. bytes[..start], .. bytes[end..]];
            case 2:
                return [.. bytes[..end], .. bytes[start..]];
            case 3:
                byte[] noise = [.. bytes];
                random.NextBytes(noise.AsSpan(start, end - start));
                return noise;
            default:
                byte[] changed = [.. bytes];

                for (int count = random.Next(1, 6); count > 0; count--)
                    changed[random.Next(changed.Length)] = (byte)random.Next(256);

                return changed;
        }
    }
}
