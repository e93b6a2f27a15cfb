using Tilewind.App.Logging;
using Tilewind.Levels.Characters;

namespace Tilewind.Meta.Races;

/// <summary>The pictures and other parts that came with an event, by name.</summary>
public abstract class EventVisualConfig
{
    private Dictionary<string, SceneObject>? _templatesMap;

    /// <summary>The event's templates. If two share a name, the later one wins.</summary>
    public List<StringSceneObjectPair> Templates { get; } = [];

    public void Add(string name, SceneObject template) =>
        Templates.Add(new StringSceneObjectPair { Key = name, Value = template });

    /// <summary>Returns a template by name. For an unknown name it logs an error and returns null.</summary>
    public SceneObject? FindTemplateByName(string name)
    {
        _templatesMap ??= Templates
            .Where(static entry => entry.Value is not null)
            .GroupBy(static entry => entry.Key)
            .ToDictionary(static entries => entries.Key, static entries => entries.Last().Value!);
        if (_templatesMap.TryGetValue(name, out SceneObject? template))
            return template;

        QzvDebug.LogError(LogCat.General, $"Template {name} not found among: {string.Join(", ", _templatesMap.Keys)}");
        return null;
    }
}
