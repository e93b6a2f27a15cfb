namespace Tilewind.DevTools.Csv;

public interface ICSVSerializer
{
    /// <summary>Writes a column for each public property of the first object. An empty sequence gives an empty text.</summary>
    /// <param name="overrideCellSeparator">The zero character stands for the serializer's own.</param>
    /// <param name="overrideRowSeparator">The zero character stands for the serializer's own.</param>
    string Serialize(IEnumerable<object> objs, char overrideCellSeparator = '\0', char overrideRowSeparator = '\0');

    /// <summary>Reads the message fields of records from a text that has both header rows.</summary>
    /// <returns>The records before the first row that cannot be read. That failure is logged.</returns>
    List<T> Deserialize<T>(string? data)
        where T : class, new();
}
