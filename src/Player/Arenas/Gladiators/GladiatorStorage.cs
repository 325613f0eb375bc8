/*
 * Saves the state of the betting as text, numbers and a flag under short keys, so that it outlasts
 * a session. GladiatorModel reads and writes it through the interface and gives the numbers their
 * meaning; nothing is checked here. GladiatorNotificationRegulator reads only the two stamps. Both
 * stamps are points in game time at which a pause ends, not lengths.
 */
using Viruzurive.Player.Storage;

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
    /// <summary>
    /// One more than the index of the stake: 4 is the free one at index 3, and 0 means none.
    /// </summary>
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

public sealed class GladiatorStorage(IReadOnlyDictionary<string, string> data, IDeviceDisk disk)
    : UserDataStorage(data, disk, STORAGE_ID),
        IGladiatorStorage
{
    public const string STORAGE_ID = "gladiator";

    /// <summary>
    /// The keys of the two stamps; they must stay the same as in the stamp methods below.
    /// </summary>
    protected override IReadOnlyList<string> moments => ["GSC_0", "GSCF_0"];

    /// <summary>
    /// The model clears this whenever a new wait for the free stake begins.
    /// </summary>
    public bool freeBetNotificationShown
    {
        get => GetFlag("GSNS");
        set => SetFlag("GSNS", value);
    }

    public string GetTeam() => GetKey("GST_0", "");

    public string GetBet() => GetKey("GSB_0", "");

    /// <summary>
    /// The model replaces a level that the config doesn't have with that of the first jackpot.
    /// </summary>
    public int GetJackpotLevel() => GetInt("GSJ_0");

    public void SetTeam(string id) => SetKey("GST_0", id);

    public void SetBet(string id) => SetKey("GSB_0", id);

    public void SetJackpotLevel(int level) => SetInt("GSJ_0", level);

    public int GetJackpotValue() => GetInt("GSJV_0");

    public int GetTeamSelection() => GetInt("GSTS_0");

    public int GetBetSelection() => GetInt("GSBS_0");

    public int GetStatus() => GetInt("GSS_0");

    public void SetJackpotValue(int value) => SetInt("GSJV_0", value);

    public void SetTeamSelection(int data) => SetInt("GSTS_0", data);

    public void SetBetSelection(int data) => SetInt("GSBS_0", data);

    public void SetStatus(int data) => SetInt("GSS_0", data);

    public void SetUsedList(string list) => SetKey("GSU_0", list);

    /// <summary>
    /// An id must not contain ":", or it comes back in pieces: "a:b" gives "a" and "b".
    /// </summary>
    public IReadOnlyList<string> GetUsedList() => GetKey("GSU_0", "").Split(':');

    public void SetCooldownStamp(int seconds) => SetInt("GSC_0", seconds);

    public int GetCooldownStamp() => GetInt("GSC_0");

    public void SetFreeCooldownStamp(int seconds) => SetInt("GSCF_0", seconds);

    /// <summary>
    /// At 0 the model starts a first wait when it is created.
    /// </summary>
    public int GetFreeCooldownStamp() => GetInt("GSCF_0");

    public void SetRepeatCounter(int counter) => SetInt("GSR_0", counter);

    public int GetRepeatCounter() => GetInt("GSR_0");

    /// <summary>
    /// A saved 0 makes the next draw begin a rest, while a missing counter starts from the
    /// configured number, so the two must be told apart.
    /// </summary>
    public bool HasRepeatCounter() => HasKey("GSR_0");

    /// <summary>
    /// Clears the bet, the jackpot and the pause of the gladiators. The free stake's stamp, the
    /// repeat counter, the used list and the notification flag stay.
    /// </summary>
    public void RemoveSaves()
    {
        SetBet("");
        SetTeam("");
        SetJackpotLevel(0);
        SetJackpotValue(0);
        SetBetSelection(0);
        SetTeamSelection(0);
        SetStatus(0);
        SetCooldownStamp(0);
    }
}
