using Tilewind.DevTools.Journeys;

namespace Tilewind.DevTools.Bots;

/// <summary>Collects what goes wrong while a bot plays. Each different fault is written to the log once.</summary>
internal sealed class BotFindings(TextWriter log)
{
    private const int RememberedActions = 12;

    private readonly HashSet<string> _headlines = [];
    private readonly Queue<string> _lastActions = new();

    /// <summary>How many faults were reported, repetitions included.</summary>
    public int Count { get; private set; }

    /// <summary>Tells the reader of a report where the bot was, such as "day 12".</summary>
    public string Place { get; set; } = "";

    /// <summary>Remembers an action of the bot for the next report.</summary>
    public void Note(string action)
    {
        _lastActions.Enqueue(action);
        if (_lastActions.Count > RememberedActions)
            _lastActions.Dequeue();
    }

    public void Report(string fault)
    {
        Count++;
        if (_headlines.Add(string.Concat(fault.Split('\n').Take(2))))
            log.WriteLine($"FAULT ({Place}): {fault}\n  After: {string.Join(" > ", _lastActions)}");
    }

    /// <summary>Runs a part of the play. If it stalls or throws, reports that, and kills and starts the game.</summary>
    public void Guard(Journey journey, Action play)
    {
        try
        {
            play();
        }
        catch (Exception failure)
        {
            Report(failure is JourneyException ? failure.Message : failure.ToString());
            if (journey.IsRunning)
                journey.Kill();

            journey.Start();
        }
    }
}
