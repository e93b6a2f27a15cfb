using Google.FlatBuffers;

namespace Tilewind.Formats.Tables;

/// <summary>Sorts rows by their key and finds them again. The order is ordinal, as in all configuration files.</summary>
internal static class KeyedRows
{
    public static VectorOffset SortedVector<T>(this FlatBufferBuilder builder, Offset<T>[] rows)
        where T : struct, IFlatbufferObject, IKeyedTable
    {
        ByteBuffer buffer = builder.DataBuffer;
        string[] keys = Array.ConvertAll(rows, row => TableView.At<T>(buffer.Length - row.Value, buffer).Key);
        Array.Sort(keys, rows, StringComparer.Ordinal);
        return builder.Vector(rows);
    }

    /// <summary>Writes rows in the order of their keys, whatever order the list has.</summary>
    public static VectorOffset PackSorted<T, TObjectForm>(
        this FlatBufferBuilder builder, List<TObjectForm>? forms, Func<FlatBufferBuilder, TObjectForm, Offset<T>> pack)
        where T : struct, IFlatbufferObject, IKeyedTable =>
        forms == null ? default : builder.SortedVector(builder.PackEach(forms, pack));

    /// <summary>The row with that key in a sorted vector, whose first element stands at <paramref name="vector"/>.</summary>
    public static T? Find<T>(int vector, string? key, ByteBuffer buffer)
        where T : struct, IFlatbufferObject, IKeyedTable
    {
        int low = 0;
        int high = buffer.GetInt(vector - sizeof(int)) - 1;
        while (key != null && low <= high)
        {
            int middle = (low + high) / 2;
            T row = TableView.At<T>(Table.__indirect(vector + middle * sizeof(int), buffer), buffer);
            int order = string.CompareOrdinal(row.Key, key);
            if (order == 0)
                return row;

            if (order > 0)
                high = middle - 1;
            else
                low = middle + 1;
        }

        return null;
    }
}
