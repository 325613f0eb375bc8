namespace Viruzurive.Core.Device;

public interface IGameVersion
{
    string current { get; }

    /// <summary>Whether this version is older than the one required.</summary>
    bool Less(string requiredVersion);
}
