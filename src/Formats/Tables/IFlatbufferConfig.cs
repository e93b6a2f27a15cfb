using Google.FlatBuffers;

namespace FBConfig;

/// <summary>A row that its table's dictionary finds by key.</summary>
public interface IFlatbufferConfig<TItemT>
    where TItemT : class
{
    string Uid { get; }

    /// <summary>The object form of a row that does not exist yet.</summary>
    static abstract TItemT CreateForm(string uid);

    /// <summary>Writes an object form; gives the place of the row.</summary>
    static abstract int PackForm(FlatBufferBuilder builder, TItemT form);

    TItemT UnPack();
}
