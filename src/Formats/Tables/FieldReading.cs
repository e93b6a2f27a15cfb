using Google.FlatBuffers;

namespace Tilewind.Formats.Tables;

/// <summary>
/// Reads the fields of a table in place. A field that the file lacks has no value, and neither has any field of the empty
/// row, which a failed search returns.
/// </summary>
internal static class FieldReading
{
    public static int Int(this in Table table, int field) => table.Find(field) is var at and not 0 ? table.bb.GetInt(at) : 0;

    public static long Long(this in Table table, int field) => table.Find(field) is var at and not 0 ? table.bb.GetLong(at) : 0;

    public static float Float(this in Table table, int field) =>
        table.Find(field) is var at and not 0 ? table.bb.GetFloat(at) : 0;

    public static double Double(this in Table table, int field) =>
        table.Find(field) is var at and not 0 ? table.bb.GetDouble(at) : 0;

    public static bool Bool(this in Table table, int field) => table.Find(field) is var at and not 0 && table.bb.Get(at) != 0;

    public static string? Text(this in Table table, int field) =>
        table.Find(field) is var at and not 0 ? table.__string(at) : null;

    public static T? View<T>(this in Table table, int field)
        where T : struct, IFlatbufferObject => ViewAt<T>(table, table.Find(field));

    public static int Count(this in Table table, int field) =>
        table.Find(field) is var at and not 0 ? table.bb.GetInt(at + table.bb.GetInt(at)) : 0;

    public static int Int(this in Table table, int field, int index) =>
        table.FindElement(field, index) is var at and not 0 ? table.bb.GetInt(at) : 0;

    public static float Float(this in Table table, int field, int index) =>
        table.FindElement(field, index) is var at and not 0 ? table.bb.GetFloat(at) : 0;

    public static string? Text(this in Table table, int field, int index) =>
        table.FindElement(field, index) is var at and not 0 ? table.__string(at) : null;

    public static T? View<T>(this in Table table, int field, int index)
        where T : struct, IFlatbufferObject => ViewAt<T>(table, table.FindElement(field, index));

    /// <summary>The stored bytes of a text or a list of numbers, not copied.</summary>
    public static ArraySegment<byte>? Bytes(this in Table table, int field, int elementSize) =>
        table.FindElement(field, 0) is var start and not 0
            ? table.bb.ToArraySegment(start, table.Count(field) * elementSize)
            : default(ArraySegment<byte>?);

    public static T[]? Array<T>(this in Table table, int field)
        where T : struct => table.Find(field) == 0 ? null : table.__vector_as_array<T>(field);

    public static T? Find<T>(this in Table table, int field, string? key)
        where T : struct, IFlatbufferObject, IKeyedTable =>
        table.FindElement(field, 0) is var rows and not 0 ? KeyedRows.Find<T>(rows, key, table.bb) : null;

    public static List<T> Numbers<T>(this in Table table, int field)
        where T : struct => [.. table.Array<T>(field) ?? []];

    public static List<string> Texts(this in Table table, int field)
    {
        int count = table.Count(field);
        var texts = new List<string>(count);
        for (int i = 0; i < count; i++)
            texts.Add(table.Text(field, i)!);

        return texts;
    }

    public static List<TObjectForm> UnPackAll<T, TObjectForm>(this in Table table, int field)
        where T : struct, IFlatbufferObject, IUnpackable<TObjectForm>
    {
        int count = table.Count(field);
        var forms = new List<TObjectForm>(count);
        for (int i = 0; i < count; i++)
            forms.Add(table.View<T>(field, i)!.Value.UnPack());

        return forms;
    }

    /// <summary>Overwrites a stored number. False when the field is absent: there is no place for the value.</summary>
    public static bool Replace<T>(this in Table table, int field, T value)
        where T : unmanaged => Write(table, table.Find(field), value);

    public static bool Replace<T>(this in Table table, int field, int index, T value)
        where T : unmanaged => Write(table, table.FindElement(field, index), value);

    private static bool Write<T>(in Table table, int position, T value)
        where T : unmanaged
    {
        if (position == 0)
            return false;

        switch (value)
        {
            case int number:
                table.bb.PutInt(position, number);
                break;
            case long number:
                table.bb.PutLong(position, number);
                break;
            case float number:
                table.bb.PutFloat(position, number);
                break;
            case double number:
                table.bb.PutDouble(position, number);
                break;
            case bool flag:
                table.bb.PutByte(position, flag ? (byte)1 : (byte)0);
                break;
        }

        return true;
    }

    private static T? ViewAt<T>(in Table table, int reference)
        where T : struct, IFlatbufferObject =>
        reference == 0 ? null : TableView.At<T>(table.__indirect(reference), table.bb);

    /// <summary>Returns the field's position in the buffer, or 0 if it is absent.</summary>
    private static int Find(this in Table table, int field)
    {
        int offset = table.bb == null ? 0 : table.__offset(field);
        return offset == 0 ? 0 : table.bb_pos + offset;
    }

    /// <summary>Returns the position of a list element, or 0. Every list has four-byte elements.</summary>
    private static int FindElement(this in Table table, int field, int index) =>
        table.Find(field) is var at and not 0 ? at + table.bb.GetInt(at) + sizeof(int) + index * sizeof(int) : 0;
}
