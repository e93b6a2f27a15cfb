/*
 * Adds no members to Match3ActionBase; it only sets derived actions apart by type.
 */
namespace Tilewind.Match3.Simulation.Actions;

public abstract class Match3ActionAsyncBase : Match3ActionBase;
