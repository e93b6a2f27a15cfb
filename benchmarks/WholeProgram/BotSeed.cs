namespace Tilewind.Benchmarks.WholeProgram;

/// <summary>The seed of the bots that play the whole game. Set the variable TILEWIND_SEED to try other ways through it.</summary>
internal static class BotSeed
{
    public static int Value => int.TryParse(Environment.GetEnvironmentVariable("TILEWIND_SEED"), out int seed) ? seed : 1;
}
