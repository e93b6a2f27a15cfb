namespace Tilewind.Match3.Model.Levels;

public static class StageExtensions
{
    /// <summary>The text that names the stage; empty for the first one.</summary>
    public static string ToModeTextId(this Stage stage) => stage switch
    {
        Stage.Better => "LEVEL_MODAL_BETTER",
        Stage.Best or Stage.Complete => "LEVEL_MODAL_BEST",
        _ => "",
    };

    public static Stage ToPrevIfAny(this Stage stage) =>
        (Stage)Math.Clamp((int)stage - 1, (int)Stage.Good, (int)Stage.Complete);
}
