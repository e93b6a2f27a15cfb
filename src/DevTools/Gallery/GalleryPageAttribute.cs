namespace Tilewind.DevTools.Gallery;

/// <summary>Makes a static method the page that <c>--show NAME</c> opens. The method may return a task.</summary>
/// <param name="name">The name of the page.</param>
/// <param name="arguments">Passed to the method after its first argument, the <see cref="GallerySheet"/>.</param>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
internal sealed class GalleryPageAttribute(string name, params object[] arguments) : Attribute
{
    public string Name => name;

    public IReadOnlyList<object> Arguments => arguments;

    /// <summary>Names a static property of the class. Each of its values makes a page NAME-VALUE and is its argument.</summary>
    public string? Variants { get; init; }
}
