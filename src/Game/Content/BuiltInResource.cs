/*
 * Looks the content up by name on each Get until it is released. Cast makes a separate reference,
 * with its own released state that starts false.
 */
namespace Tilewind.Content;

/// <summary>A reference to something that came with the program.</summary>
internal sealed class BuiltInResource<T>(string name) : ICachedResource<T>
    where T : class
{
    private readonly string _name = name;
    private bool _released;

    public T? Get() => _released ? null : BuiltInContent.Find<T>(_name);

    public ICachedResource<TOther> Cast<TOther>()
        where TOther : class =>
        new BuiltInResource<TOther>(_name);

    public void Release() => _released = true;
}
