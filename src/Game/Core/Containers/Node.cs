/*
 * Holds a value and its child nodes; a list passed in is kept, not copied.
 */
namespace Tilewind.Core.Containers;

/// <summary>A node of a tree.</summary>
public sealed class Node<TValue>(TValue value, List<Node<TValue>> childs)
{
    public TValue Value = value;

    public List<Node<TValue>> Childs = childs;

    public Node(TValue value)
        : this(value, [])
    {
    }
}
