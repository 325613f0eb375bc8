namespace Viruzurive.PlayerView.Profile.Cloud;

public interface IRemoteSavesActivationCondition
{
    bool satisfied { get; }

    /// <summary>The player has been asked: the next time comes later.</summary>
    void SaveSatisfiedTime();
}
