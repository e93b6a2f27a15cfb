using Tilewind.App.Contexts;
using Tilewind.Levels.Play;
using Tilewind.Services.Analytics;

namespace Tilewind.Desktop.Tests;

/// <summary>Keeps all that is reported.</summary>
internal sealed class EventLog : IAnalyticsService
{
    public List<BaseEvent> Events { get; } = [];

    /// <summary>The services of the level that was opened last.</summary>
    public IContext? Level { get; private set; }

    public void OnLevel(LevelContextInitialized message) => Level = message.Arg0;

    public IReadOnlyDictionary<string, object?> Find(string name) =>
        Events.First(found => found.EventName == name).EventParameters;

    public Task LogEvent(BaseEvent logEvent)
    {
        Events.Add(logEvent);
        return Task.CompletedTask;
    }
}
