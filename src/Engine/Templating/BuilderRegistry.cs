using System.Collections.Concurrent;
using System.Reflection;
using System.Runtime.CompilerServices;
using Engine.Scene;

namespace Engine.Templating;

/// <summary>
/// All builders of the program. Each assembly adds its own, from a list made when it was compiled; after that nothing changes,
/// also not when the game restarts.
/// </summary>
public static class BuilderRegistry
{
    private static readonly Lock s_lock = new();
    private static readonly ConcurrentDictionary<Assembly, bool> s_listed = new();
    private static readonly Dictionary<string, Func<UiBuilder, SceneObject>> s_templates = new(StringComparer.OrdinalIgnoreCase);
    private static readonly Dictionary<string, List<TemplatePiece>> s_pieces = new(StringComparer.OrdinalIgnoreCase);
    private static readonly Dictionary<string, Func<object>> s_data = new(StringComparer.OrdinalIgnoreCase);

    public static void AddTemplate(string name, Func<UiBuilder, SceneObject> build)
    {
        lock (s_lock)
            s_templates[name] = build;
    }

    /// <summary>Adds templates that one recipe makes, each from its name.</summary>
    public static void AddFamily(IEnumerable<string> names, Func<UiBuilder, string, SceneObject> build)
    {
        foreach (string name in names)
            AddTemplate(name, ui => build(ui, name));
    }

    /// <summary>Pieces of one order are built in the order in which they were added.</summary>
    public static void AddPiece(string template, int order, Action<UiBuilder, SceneObject> build)
    {
        lock (s_lock)
        {
            if (!s_pieces.TryGetValue(template, out List<TemplatePiece>? pieces))
                s_pieces[template] = pieces = [];

            int place = pieces.FindIndex(piece => piece.Order > order);
            pieces.Insert(place < 0 ? pieces.Count : place, new TemplatePiece(order, build));
        }
    }

    public static void AddData(string name, Func<object> build)
    {
        lock (s_lock)
            s_data[name] = build;
    }

    /// <summary>The names that can be built, including screens that consist of pieces only.</summary>
    internal static List<string> TemplateNames()
    {
        RunLists();
        lock (s_lock)
            return [.. s_templates.Keys.Union(s_pieces.Keys, StringComparer.OrdinalIgnoreCase)];
    }

    internal static Func<UiBuilder, SceneObject>? Template(string name)
    {
        RunLists();
        lock (s_lock)
            return s_templates.GetValueOrDefault(name);
    }

    internal static TemplatePiece[] PiecesOf(string template)
    {
        RunLists();
        lock (s_lock)
            return s_pieces.TryGetValue(template, out List<TemplatePiece>? pieces) ? [.. pieces] : [];
    }

    internal static List<string> DataNames()
    {
        RunLists();
        lock (s_lock)
            return [.. s_data.Keys];
    }

    internal static Func<object>? Data(string name)
    {
        RunLists();
        lock (s_lock)
            return s_data.GetValueOrDefault(name);
    }

    /// <summary>
    /// An assembly runs its list when its code is first used, which may be later than the first look-up. No lock is held here:
    /// another thread may be inside the same list and wait for it.
    /// </summary>
    private static void RunLists()
    {
        foreach (Assembly assembly in AppDomain.CurrentDomain.GetAssemblies())
        {
            if (!assembly.IsDynamic && s_listed.TryAdd(assembly, true))
                RuntimeHelpers.RunModuleConstructor(assembly.ManifestModule.ModuleHandle);
        }
    }
}
