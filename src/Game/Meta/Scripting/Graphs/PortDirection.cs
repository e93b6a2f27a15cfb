/*
 * Tells inputs from outputs; NodePort.Connect joins only ports whose directions differ.
 */
namespace Tilewind.Meta.Scripting.Graphs;

public enum PortDirection
{
    Input,
    Output,
}
