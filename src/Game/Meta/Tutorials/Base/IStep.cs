using System.Collections;
using Tilewind.App.Contexts;

namespace Tilewind.Meta.Tutorials.Base;

/// <summary>What the playback controller calls on a step, in this order.</summary>
public interface IStep
{
    void Init(IContext context);

    void Setup();

    IEnumerator ExecuteStep();
}
