namespace Viruzurive.Player.Arenas.Gladiators;

/// <summary>The bet on two fighters, and what the betting goes by.</summary>
public interface IGladiatorStorage
{
    string GetTeam();
    string GetBet();
    int GetJackpotLevel();
    void SetTeam(string id);
    void SetBet(string id);
    void SetJackpotLevel(int level);
    int GetJackpotValue();
    int GetTeamSelection();
    int GetBetSelection();
    int GetStatus();
    void SetJackpotValue(int value);
    void SetTeamSelection(int data);
    void SetBetSelection(int data);
    void SetStatus(int data);

    /// <param name="list">The used ids, joined with ":".</param>
    void SetUsedList(string list);

    /// <returns>The used ids; one empty element when there are none.</returns>
    IReadOnlyList<string> GetUsedList();
    void SetCooldownStamp(int seconds);
    int GetCooldownStamp();
    void SetFreeCooldownStamp(int seconds);
    int GetFreeCooldownStamp();
    void SetRepeatCounter(int counter);
    int GetRepeatCounter();

    /// <returns>Whether the counter has ever been set, even to 0.</returns>
    bool HasRepeatCounter();
    bool freeBetNotificationShown { get; set; }
    void RemoveSaves();
}
