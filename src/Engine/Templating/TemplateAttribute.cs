namespace Engine.Templating;

/// <summary>
/// Marks a class whose static <c>SceneObject Build(UiBuilder ui)</c> makes the pattern that copies of this name are taken from.
/// </summary>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true)]
public sealed class TemplateAttribute(string name) : Attribute
{
    public string Name { get; } = name;
}
