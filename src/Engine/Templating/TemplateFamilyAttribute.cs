namespace Engine.Templating;

/// <summary>
/// Marks a class for many templates of one recipe: its static <c>IEnumerable&lt;string&gt; Names</c> lists them, and its static
/// <c>SceneObject Build(UiBuilder ui, string name)</c> makes the one of a name.
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class TemplateFamilyAttribute : Attribute;
