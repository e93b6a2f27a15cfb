namespace Engine.Templating;

/// <summary>
/// Marks a class whose static <c>void Build(UiBuilder ui, SceneObject screen)</c> adds one feature's part to a shared template.
/// </summary>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true)]
public sealed class TemplatePieceAttribute(string template, int order = 0) : Attribute
{
    public string Template { get; } = template;

    /// <summary>Pieces with lower numbers are built first and drawn below the others.</summary>
    public int Order { get; } = order;
}
