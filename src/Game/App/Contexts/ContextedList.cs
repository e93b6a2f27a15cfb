namespace Tilewind.App.Contexts;

/// <summary>A list that passes its context on to its items.</summary>
public class ContextedList<TItem> : List<TItem>, IContextInitializable, IContextReleasable
{
    public void InitializeByContext(IContext context)
    {
        foreach (TItem item in this)
            (item as IContextInitializable)?.InitializeByContext(context);
    }

    public void ReleaseByContext(IContext context)
    {
        foreach (TItem item in this)
            (item as IContextReleasable)?.ReleaseByContext(context);
    }
}
