namespace Tilewind.Match3.Assist;

/// <summary>How much the game helps or hinders at one moment of a level.</summary>
public sealed partial class AssistParams;
