namespace Viruzurive.PlayerView.Profile.Records;

/// <summary>One line of a table of the best players.</summary>
public interface IPlayerRecordInfo
{
    int playerPlace { get; }
    string playerName { get; }
    int record { get; }

    /// <summary>The line of the player who asks.</summary>
    bool isUserPlayer { get; }
}
