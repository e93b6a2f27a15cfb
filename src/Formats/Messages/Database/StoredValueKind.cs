namespace Tilewind.Formats.Messages.Database;

/// <summary>What a <see cref="StoredValue"/> holds. The numbers are stored and never change.</summary>
public enum StoredValueKind
{
    /// <summary>Null, which differs from an empty text and from 0.</summary>
    Absent = 0,
    Text = 1,
    Integer = 2,
    Number = 3,

    /// <summary>0 or 1 in <see cref="StoredValue.Integer"/>.</summary>
    Flag = 4,

    /// <summary>The exact digits in <see cref="StoredValue.Text"/>.</summary>
    Decimal = 5,

    /// <summary>An encrypted text in <see cref="StoredValue.Cipher"/>.</summary>
    Secret = 6,
    Record = 7,
    List = 8,
}
