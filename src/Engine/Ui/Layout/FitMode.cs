namespace Engine.Ui.Layout;

/// <summary>How far an object follows its content.</summary>
public enum FitMode
{
    None,
    Min,
    Preferred,
}
