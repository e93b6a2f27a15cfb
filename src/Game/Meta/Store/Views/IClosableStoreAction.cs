namespace Tilewind.Meta.Store.Views;

/// <summary>An entry that closes the store before it opens a modal of its own.</summary>
public interface IClosableStoreAction
{
    void SetupStoreCloseAction(Action closeStoreAction);
}
