using Viruzurive.Core.Lifetime;

namespace Viruzurive.Core.Effects;

/// <summary>Ends its object after some seconds; 0 lets it live.</summary>
public sealed class SelfDestruct : ComponentUnderProfiler
{
    public float selfdestruct_in { get; set; } = 4;

    protected override void FirstFrame()
    {
        if (selfdestruct_in != 0)
            sceneObject.Destroy(selfdestruct_in);
    }
}
