namespace Viruzurive.PlayerView.Profile.Cloud;

public interface IRemoteSavesActivationCondition
{
    bool satisfied { get; }

    /// <summary>Records that the player has been asked, so that the next question comes later.</summary>
    void SaveSatisfiedTime();
}
