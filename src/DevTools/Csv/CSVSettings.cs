/*
 * Carries the separators and the header switch that CSVSerializer works by.
 */
namespace Tilewind.DevTools.Csv;

public readonly record struct CSVSettings(char CellSeparator, char RowSeparator, bool IncludeHeaders);
