namespace Tilewind.Formats.Tables;

/// <summary>A table that can be found by its key in a sorted vector.</summary>
internal interface IKeyedTable
{
    string Key { get; }
}
