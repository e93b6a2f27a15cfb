/*
 * Turns the values of one config row into conditions for the inspection's Forbid, each with a
 * message that names the field, the table and the row's uid.
 */
namespace Tilewind.DevTools.Testers;

/// <summary>The rules that many fields share, worded for one row of one table.</summary>
internal readonly struct RowRules(ConfigInspection inspection, string table, string? uid)
{
    public void RequireSet(string? value, string field) =>
        inspection.Forbid(string.IsNullOrEmpty(value), $"{field} is not set for {table} {uid}");

    public void RequireNotNegative(double value, string field) =>
        inspection.Forbid(value < 0, $"{field} for {uid} is below 0. {field} can't be negative in {table}");

    /// <summary>
    /// TEnum must have int as its underlying type, because Enum.IsDefined throws an
    /// ArgumentException when the type of the value differs from it.
    /// </summary>
    public void RequireDefined<TEnum>(int value, string field)
        where TEnum : struct, Enum =>
        inspection.Forbid(
            !Enum.IsDefined(typeof(TEnum), value),
            $"{field} is not defined for int {value} on {uid}. The enum is int defined for {table}");
}
