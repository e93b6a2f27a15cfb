namespace Engine.Ui.Layout;

/// <summary>Content that has a preferred size, such as a text.</summary>
public interface IHasNeeds
{
    /// <summary>Returns the preferred size along an axis. Heights are asked for when the width is final.</summary>
    Needs NeedsAlong(Axis axis);
}
