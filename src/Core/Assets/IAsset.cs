namespace Viruzurive.Core.Assets;

/// <summary>
/// A loaded asset. Whoever asked for it while it was being loaded shares this handle, and the first release empties it for all.
/// </summary>
public interface IAsset<T>
    where T : class
{
    /// <summary>The asset itself; null when it doesn't exist or has been released.</summary>
    T? asset { get; }
    string resourcePath { get; }
    void Release();
}
