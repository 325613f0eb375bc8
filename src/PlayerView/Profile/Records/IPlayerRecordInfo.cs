namespace Viruzurive.PlayerView.Profile.Records;

/// <summary>One line of a table of the best players.</summary>
public interface IPlayerRecordInfo
{
    int playerPlace { get; }
    string playerName { get; }
    int record { get; }

    /// <summary>Whether the line is the player's own.</summary>
    bool isUserPlayer { get; }
}
