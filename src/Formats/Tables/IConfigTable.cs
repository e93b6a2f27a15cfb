using Google.FlatBuffers;

namespace Tilewind.Formats.Tables;

/// <summary>What the shared code needs of every table.</summary>
public interface IConfigTable<out TObjectForm> : IFlatbufferObject
    where TObjectForm : class
{
    /// <summary>The table's number in <see cref="TableLayouts"/>.</summary>
    static abstract int Layout { get; }

    TObjectForm UnPack();
}
