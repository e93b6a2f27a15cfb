namespace Tilewind.Formats.Tables;

/// <summary>Encodes a field's kind. The low bits hold a scalar's size or a table's index.</summary>
internal static class FieldLayout
{
    public const ushort Removed = 0;
    public const ushort Scalar = 1 << KindShift;
    public const ushort Key = 2 << KindShift;
    public const ushort Text = 3 << KindShift;
    public const ushort TextList = 4 << KindShift;
    public const ushort NumberList = 5 << KindShift;
    public const ushort Table = 6 << KindShift;
    public const ushort TableList = 7 << KindShift;

    public const ushort DetailMask = (1 << KindShift) - 1;
    private const int KindShift = 12;
}
