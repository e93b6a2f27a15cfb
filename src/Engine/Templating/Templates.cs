using Engine.Loop;
using Engine.Scene;

namespace Engine.Templating;

/// <summary>Builds the templates of screens, rows and effects on first use, and makes copies of them.</summary>
public static class Templates
{
    private static readonly ProcessValue<Dictionary<string, SceneObject>> s_made =
        ProcessValue<Dictionary<string, SceneObject>>.MadeBy(static () => new(StringComparer.OrdinalIgnoreCase));

    /// <summary>Every name that <see cref="Get"/> knows.</summary>
    public static IReadOnlyList<string> Names => BuilderRegistry.TemplateNames();

    /// <summary>Returns the template of this name, built on first use; null if no builder has that name.</summary>
    public static SceneObject? Get(string name)
    {
        Dictionary<string, SceneObject> made = s_made.Value;
        if (made.TryGetValue(name, out SceneObject? known) && !known.Destroyed)
            return known;

        return Build(name) is { } template ? made[name] = template : null;
    }

    /// <summary>
    /// Copies an object with everything below it, a template or a live one. Its hooks run when it has its place in the scene.
    /// Listeners that were added at run time stay with the original.
    /// </summary>
    public static SceneObject Copy(SceneObject source, Transform? parent = null, bool? active = null) =>
        SceneCopier.Copy(source, source, parent, active ?? source.ActiveSelf);

    /// <summary>Copies the component's whole object and returns the copy's component.</summary>
    public static T Copy<T>(T source, Transform? parent = null, bool? active = null)
        where T : Component =>
        SceneCopier.Copy(source.SceneObject, source, parent, active ?? source.SceneObject.ActiveSelf);

    /// <summary>
    /// Fills each required authored field that is still empty, from the child of the same name or with a new object.
    /// </summary>
    public static T Wire<T>(T component)
        where T : Component
    {
        new Wirer().Wire(component);
        return component;
    }

    private static SceneObject? Build(string name)
    {
        Func<UiBuilder, SceneObject>? build = BuilderRegistry.Template(name);
        TemplatePiece[] pieces = BuilderRegistry.PiecesOf(name);
        if (build is null && pieces.Length == 0)
            return null;

        var ui = new UiBuilder();
        SceneObject template = build is null ? ui.Root() : build(ui);
        template.Name = name;
        foreach (TemplatePiece piece in pieces)
            AddPiece(ui, template, piece);

        var wirer = new Wirer();
        foreach (Component component in template.GetAllInChildren<Component>(includeInactive: true))
            wirer.Wire(component);

        return template;
    }

    /// <summary>Builds one piece of a template. A piece that throws does not keep the others from being built.</summary>
    private static void AddPiece(UiBuilder ui, SceneObject template, TemplatePiece piece)
    {
        try
        {
            piece.Build(ui, template);
        }
        catch (Exception failure)
        {
            EngineLog.Exception(failure, template);
        }
    }
}
