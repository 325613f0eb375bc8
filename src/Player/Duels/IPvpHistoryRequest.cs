namespace Viruzurive.Player.Duels;

/// <param name="response">None when the server gave no answer.</param>
public delegate void PvpHistoryResponseReceivedDelegate(bool success, IPvpHistoryResponse? response);

/// <summary>Asks the server how the last battles against other players went.</summary>
public interface IPvpHistoryRequest
{
    event Action<IPvpHistoryRequest>? OnReleased;
    void Perform(PvpHistoryResponseReceivedDelegate responseCallback);
}

public interface IPvpHistoryResponse
{
    IEnumerable<IPvpHistoryResponseRecord> attacks { get; }
    IEnumerable<IPvpHistoryResponseRecord> defends { get; }
}

public interface IPvpHistoryResponseRecord
{
    /// <summary>The player has won; as a defender, his heroes have held out.</summary>
    bool battleWon { get; }

    /// <summary>Seconds since 1970, UTC.</summary>
    int battleTime { get; }
}
