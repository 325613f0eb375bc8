using Viruzurive.Core.Lifetime;

namespace Viruzurive.Metagame.Skirmish;

/// <summary>A full screen of the battle's own menu.</summary>
public abstract class UiBase : ComponentUnderProfiler
{
    public void Close() => sceneObject.Destroy();
}
