namespace Engine.Scene;

/// <summary>Lends lists for one walk over the scene, so that walks may nest and allocate nothing.</summary>
internal sealed class ObjectLists<T>
{
    private readonly Stack<List<T>> _free = new();

    public Loan Rent(out List<T> list)
    {
        list = _free.TryPop(out List<T>? free) ? free : [];
        return new Loan(this, list);
    }

    public readonly ref struct Loan(ObjectLists<T> owner, List<T> list)
    {
        public void Dispose()
        {
            list.Clear();
            owner._free.Push(list);
        }
    }
}

internal static class ObjectLists
{
    public static readonly ObjectLists<Component> Components = new();
}
