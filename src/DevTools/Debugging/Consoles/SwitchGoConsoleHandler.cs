using Tilewind.Core.Extensions;

namespace Tilewind.DevTools.Debugging.Consoles;

/// <summary>Switches the first or all scene objects of a name on or off. The argument is "NAME [first|all]".</summary>
/// <param name="activates">Whether objects are switched on.</param>
/// <param name="firstDone">Says what happened to the first object.</param>
/// <param name="allDone">Says what happened to all objects.</param>
internal abstract class SwitchGoConsoleHandler(bool activates, string firstDone, string allDone) : ConsoleHandlerBase
{
    private const string First = "first";
    private const string All = "all";

    public override string Handle(string? argument, InputConsoleView view)
    {
        if (!IsValidArgument(argument, out string reason))
            return reason;

        string[] words = argument.Split(' ');
        (string name, string mode) = (words[0], words.ElementAtOrDefault(1) ?? All);
        if (mode is not (First or All))
            return $"{CommandName} got wrong argument {argument}, mode {mode} is not supported";

        List<SceneObject> found =
            SceneObjectExtensions.FindAllSceneObjects().FindAll(part => part.ActiveSelf != activates && part.Name == name);
        if (found.Count == 0)
            return $"Failure! No {name} found in hierarchy";

        if (mode == First)
        {
            found[0].SetActive(activates);
            return $"Success! {name} {firstDone}. Path {found[0].Transform.GetTransformPath()}";
        }

        found.ForEach(part => part.SetActive(activates));
        return $"Success! All {name} {allDone}";
    }
}
