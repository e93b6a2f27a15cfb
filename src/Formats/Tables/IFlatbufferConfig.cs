namespace FBConfig;

/// <summary>A row that its table's dictionary finds by key.</summary>
public interface IFlatbufferConfig<TItemT>
    where TItemT : class
{
    string Uid { get; }

    TItemT UnPack();
}
