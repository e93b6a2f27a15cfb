using Google.FlatBuffers;

namespace Tilewind.Formats.Tables;

/// <summary>Opens configuration files.</summary>
public static class TableFile
{
    /// <summary>The root table of a file, read in place. The whole file is checked first.</summary>
    /// <exception cref="InvalidDataException">The file is damaged or holds something else.</exception>
    public static TRoot Open<TRoot>(byte[] bytes)
        where TRoot : struct, IConfigTable
    {
        ArgumentNullException.ThrowIfNull(bytes);
        TableGuard.Check(bytes, TRoot.Layout);

        var buffer = new ByteBuffer(bytes);
        return TableView.At<TRoot>(buffer.GetInt(0), buffer);
    }
}
