namespace Tilewind.App.Contexts;

/// <summary>A dictionary that passes its context on to its values.</summary>
public class ContextedDictionary<TKey, TValue> : Dictionary<TKey, TValue>, IContextInitializable
    where TKey : notnull
{
    public void InitializeByContext(IContext context)
    {
        foreach (TValue value in Values)
            (value as IContextInitializable)?.InitializeByContext(context);
    }
}
