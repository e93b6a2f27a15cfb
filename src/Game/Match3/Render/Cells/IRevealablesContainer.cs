/*
 * Lets an owner of board elements add them to the caller's list.
 */
namespace Tilewind.Match3.Render.Cells;

public interface IRevealablesContainer
{
    void InsertRevealablesInto(List<IRevealableBoardElement> revealables);
}
