using Google.FlatBuffers;

namespace Tilewind.Formats.Tables;

/// <summary>A table of a configuration file, read in place.</summary>
public interface IConfigTable : IFlatbufferObject
{
    /// <summary>The table's number in <see cref="TableLayouts"/>.</summary>
    static abstract int Layout { get; }
}
