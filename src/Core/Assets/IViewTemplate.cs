namespace Viruzurive.Core.Assets;

/// <summary>A template whose views have this component at their top.</summary>
public interface IViewTemplate<out T> : ITemplate
    where T : class
{
    /// <summary>Makes a fresh view. Its fields are set before any of its components learns that it lives.</summary>
    T Instantiate(Transform? parent = null);
}
