namespace Viruzurive.Engine.Resources;

/// <summary>Holds resources that can be freed when nobody uses them any more.</summary>
public interface IUnusedResources
{
    void UnloadUnused();
}
