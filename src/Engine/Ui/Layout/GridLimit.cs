namespace Engine.Ui.Layout;

/// <summary>What is fixed in a grid; the other count follows from the number of children.</summary>
public enum GridLimit
{
    None,
    Columns,
    Rows,
}
