namespace Engine.Templating;

/// <summary>Marks a class whose static <c>Build()</c> makes the settings object of this name.</summary>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true)]
public sealed class DataAssetAttribute(string name) : Attribute
{
    public string Name { get; } = name;
}
