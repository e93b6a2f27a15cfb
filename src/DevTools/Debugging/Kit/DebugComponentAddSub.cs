namespace Tilewind.DevTools.Debugging.Kit;

/// <summary>Builds a line whose number can be typed, or raised and lowered in steps.</summary>
internal static class DebugComponentAddSub
{
    /// <param name="setter">Is not called for a text that is no whole number.</param>
    public static void Init(DebugRows rows, string description, Func<int> getter, Action<int> setter, int step)
    {
        DebugRows line = rows.Line();
        line.Label(description);
        UiInputField valueInput = line.Input(description, $"{getter()}");
        line.Button("-", () => valueInput.Text = $"{getter() - step}");
        line.Button("+", () => valueInput.Text = $"{getter() + step}");
        valueInput.Changed.Add(_ =>
        {
            if (valueInput.Number is { } number)
                setter(number);
        });
    }
}
