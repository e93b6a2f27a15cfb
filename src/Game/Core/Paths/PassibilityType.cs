/*
 * Judges a single step; the path finders allow only Ok and treat both obstacle values as
 * forbidden.
 */
namespace Tilewind.Core.Paths;

public enum PassibilityType : byte
{
    Ok = 0,
    AbsoluteObstacle = 1,
    RelativeObstacle = 2,
}
