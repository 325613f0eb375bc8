using Viruzurive.Common.Stores;
using Viruzurive.Core.Device;
using Viruzurive.Player.Money;
using Viruzurive.Player.Numbers;

namespace Viruzurive.Player.Arenas.Gladiators;

public enum GladiatorSessionStatus
{
    NOT_STARTED = 0,

    /// <summary>The stake is paid and the fight has begun.</summary>
    STARTED = 1,
    ATTACKERS_WON = 2,
    DEFENDERS_WON = 3,
}

public enum GladiatorTeamSelectionStatus
{
    NONE = 0,
    ATTACKERS = 1,
    DEFENDERS = 2,
}

public enum GladiatorBetSelectionStatus
{
    NONE = 0,
    BET1 = 1,
    BET2 = 2,
    BET3 = 3,
    BET_FREE = 4,
}

/// <summary>
/// The betting on gladiators: a pair, a side, a stake and the jackpot. Everything is saved at once, so a player who closes the game comes
/// back to the same bet and neither pays nor wins twice.
/// </summary>
public interface IGladiatorModel
{
    /// <summary>Raised when a pause has begun, of the gladiators or of the free stake.</summary>
    event Action OnGladiatorCooldownChanged;

    /// <summary>The index of the chosen stake in its set; -1 for none.</summary>
    int stakeIndex { get; }
    bool isFreeBetChosen { get; }
    bool isWon { get; }

    /// <summary>The seconds until the next pair comes after the player has refused one.</summary>
    int restAfterRefusal { get; }

    void StartSession();

    /// <summary>Sends the pair away. The next one comes only after a wait; at a free stake at once, but then the stake is used up.</summary>
    void RefuseSession();

    /// <summary>
    /// Draws a bet if there is none yet, or if an update has removed the saved one. The player gets his stake back, a free one too, or his
    /// prize if he had won.
    /// </summary>
    void ReplaceUnknown();

    /// <returns>The current pair; null when there is none, or when the game no longer has it.</returns>
    GladiatorPair? GetPair();
    GladiatorBet? GetBet();
    GladiatorJackpot GetJackpot();
    int GetJackpotValue();
    GladiatorSessionStatus GetSessionStatus();
    GladiatorTeamSelectionStatus GetTeamSelectionStatus();
    GladiatorBetSelectionStatus GetBetSelectionStatus();
    void SetSessionStatus(GladiatorSessionStatus status);
    void SetTeamSelectionStatus(GladiatorTeamSelectionStatus status);
    void SetBetSelectionStatus(GladiatorBetSelectionStatus status);
    bool IsFreeBetAvailable();

    /// <summary>Whether the player can pay this stake. The free one needs nothing.</summary>
    bool IsBetAvailable(int index);
    bool IsReadyForBattle();

    /// <summary>Chooses the free stake for the player as soon as it is available.</summary>
    /// <returns>Whether the free stake has just been chosen.</returns>
    bool FreeBetTest();

    /// <summary>Fixes the bet, once the stake is paid.</summary>
    void PlaceBet();
    bool IsJackpotAvailable();

    /// <summary>Empties the jackpot and raises it to the next level. After the last level it begins again.</summary>
    void CollectJackpot();

    /// <summary>What the player gets for a won bet: twice his stake.</summary>
    IIncome GetBetIncome();
    int GetCooldownTimeLeft();
    int GetFreeCooldownTimeLeft();

    /// <summary>Seconds until the player can bet again. Below 0 the free stake is ready.</summary>
    int GetActionTimeLeft();
}

public sealed class GladiatorModel : ObjectUnderProfiler, IGladiatorModel
{
    private const string UsedList = "GLADIATOR_USED_LIST";

    private readonly IGladiatorConfig config;
    private readonly IGladiatorStorage storage;
    private readonly ICurrencyRepository currencyRepository;
    private readonly IRandom<int> random;
    private readonly IClock clock;
    private readonly IGameConfig gameConfig;
    private readonly IPreferences preferences;

    public GladiatorModel(
        IGladiatorConfig config,
        IGladiatorStorage storage,
        ICurrencyRepository currencyRepository,
        IRandom<int> random,
        IClock clock,
        IGameConfig gameConfig,
        IPreferences preferences
    )
    {
        (this.config, this.storage, this.currencyRepository, this.random) = (config, storage, currencyRepository, random);
        (this.clock, this.gameConfig, this.preferences) = (clock, gameConfig, preferences);
        JackpotInitTest();
        if (storage.GetFreeCooldownStamp() == 0)
            ResetFreeCooldownTime(); // who is new waits for his first one
    }

    public event Action? OnGladiatorCooldownChanged;

    public GladiatorPair? GetPair() => config.pairs.FirstOrDefault(pair => pair.id == storage.GetTeam());

    public GladiatorBet? GetBet() => config.bets.FirstOrDefault(bet => bet.id == storage.GetBet());

    public GladiatorJackpot GetJackpot() => config.GetJackpotById(storage.GetJackpotLevel()) ?? config.jackpots[0];

    public int GetJackpotValue() => storage.GetJackpotValue();

    public GladiatorSessionStatus GetSessionStatus() => Known<GladiatorSessionStatus>(storage.GetStatus());

    public void SetSessionStatus(GladiatorSessionStatus status) => storage.SetStatus((int)status);

    public GladiatorTeamSelectionStatus GetTeamSelectionStatus() => Known<GladiatorTeamSelectionStatus>(storage.GetTeamSelection());

    public void SetTeamSelectionStatus(GladiatorTeamSelectionStatus status) => storage.SetTeamSelection((int)status);

    public GladiatorBetSelectionStatus GetBetSelectionStatus() => Known<GladiatorBetSelectionStatus>(storage.GetBetSelection());

    public void SetBetSelectionStatus(GladiatorBetSelectionStatus status) => storage.SetBetSelection((int)status);

    public int stakeIndex => (int)GetBetSelectionStatus() - 1;
    public bool isFreeBetChosen => GetBetSelectionStatus() == GladiatorBetSelectionStatus.BET_FREE;
    public bool isWon =>
        GetSessionStatus() == GladiatorSessionStatus.ATTACKERS_WON
            ? GetTeamSelectionStatus() == GladiatorTeamSelectionStatus.ATTACKERS
            : GetSessionStatus() == GladiatorSessionStatus.DEFENDERS_WON
                && GetTeamSelectionStatus() == GladiatorTeamSelectionStatus.DEFENDERS;

    public int restAfterRefusal => gameConfig.gladiatorCooldown;

    public bool IsReadyForBattle() =>
        GetSessionStatus() == GladiatorSessionStatus.NOT_STARTED
        && GetBetSelectionStatus() != GladiatorBetSelectionStatus.NONE
        && GetTeamSelectionStatus() != GladiatorTeamSelectionStatus.NONE;

    public bool IsJackpotAvailable() => GetJackpotValue() >= GetJackpot().value;

    public bool IsFreeBetAvailable() => GetFreeCooldownTimeLeft() < 1;

    public static bool IsFreeBet(int index) => index == (int)GladiatorBetSelectionStatus.BET_FREE - 1;

    public bool IsBetAvailable(int index)
    {
        if (IsFreeBet(index))
            return true;
        IBill bill = GetBet()!.GetBillAt(index);
        string currency = bill.currenciesNames.First();
        return currencyRepository.GetCurrencyAmount(currency) >= bill.GetCurrencyAmount(currency);
    }

    public void StartSession() => StartSession(refuse: false);

    public void ReplaceUnknown()
    {
        if (GetPair() is not null && GetBet() is not null)
            return;
        bool isOpen = GetSessionStatus() == GladiatorSessionStatus.STARTED && !isFreeBetChosen;
        if (GetBet() is not null && stakeIndex >= 0 && (isOpen || isWon))
            currencyRepository.AddIncome(GetStake(isWon ? 2 : 1), notify: true, playSound: false);
        if (GetSessionStatus() is GladiatorSessionStatus.NOT_STARTED or GladiatorSessionStatus.STARTED)
            SetBetSelectionStatus(GladiatorBetSelectionStatus.NONE); // no fight has used it up
        StartSession();
    }

    public void RefuseSession() => StartSession(refuse: true);

    public void PlaceBet()
    {
        storage.SetJackpotValue(storage.GetJackpotValue() + GetBet()!.jackpot[stakeIndex]);
        SetSessionStatus(GladiatorSessionStatus.STARTED);
    }

    public void CollectJackpot()
    {
        storage.SetJackpotLevel((config.GetJackpotById(GetJackpot().level + 1) ?? config.jackpots[0]).level);
        storage.SetJackpotValue(0);
    }

    public IIncome GetBetIncome() => GetStake(times: 2);

    public int GetCooldownTimeLeft() => storage.GetCooldownStamp() is not 0 and int end ? end - clock.gameTime : 0;

    public int GetFreeCooldownTimeLeft() => storage.GetFreeCooldownStamp() is not 0 and int end ? end - clock.gameTime : 0;

    public int GetActionTimeLeft() => GetFreeCooldownTimeLeft() is < 0 and int free ? free : GetCooldownTimeLeft();

    public bool FreeBetTest()
    {
        if (GetSessionStatus() != GladiatorSessionStatus.NOT_STARTED || isFreeBetChosen || !IsFreeBetAvailable())
            return false;
        SetBetSelectionStatus(GladiatorBetSelectionStatus.BET_FREE);
        return true;
    }

    private UniversalIncome GetStake(int times)
    {
        IBill stake = GetBet()!.GetBillAt(stakeIndex);
        UniversalIncome income = new();
        foreach (string currency in stake.currenciesNames)
            income.AddCurrency(currencyRepository.GetCurrencyId(currency), times * stake.GetCurrencyAmount(currency));
        return income;
    }

    private void StartSession(bool refuse)
    {
        JackpotInitTest();
        DrawPair();
        if (isFreeBetChosen)
            ResetFreeCooldownTime();
        else
            DecreaseRepeatCounter(refuse);
        SetTeamSelectionStatus(GladiatorTeamSelectionStatus.ATTACKERS);
        SetSessionStatus(GladiatorSessionStatus.NOT_STARTED);
        SetBetSelectionStatus(IsFreeBetAvailable() ? GladiatorBetSelectionStatus.BET_FREE : GladiatorBetSelectionStatus.NONE);
    }

    /// <summary>Draws the next pair. No pair comes again before all others have had their turn.</summary>
    private void DrawPair()
    {
        string[] used = preferences.GetText(UsedList).Split(':', StringSplitOptions.RemoveEmptyEntries);
        GladiatorPair[] fresh = [.. config.pairs.Where(pair => !used.Contains(pair.id))];
        if (fresh.Length == 0)
            (fresh, used) = ([.. config.pairs], []);
        storage.SetTeam(fresh[random.Range(0, fresh.Length)].id);
        storage.SetBet(config.bets[random.Range(0, config.bets.Count)].id);
        preferences.SetText(UsedList, string.Join(':', used.Append(storage.GetTeam())));
    }

    /// <summary>After some fights the gladiators rest.</summary>
    private void DecreaseRepeatCounter(bool refuse)
    {
        int left = (storage.HasRepeatCounter() ? storage.GetRepeatCounter() : gameConfig.gladiatorRepeat) - 1;
        if (left < 0 || refuse)
        {
            left = gameConfig.gladiatorRepeat - 1;
            storage.SetCooldownStamp(clock.gameTime + gameConfig.gladiatorCooldown);
            OnGladiatorCooldownChanged?.Invoke();
        }
        storage.SetRepeatCounter(left);
    }

    private void ResetFreeCooldownTime()
    {
        storage.SetFreeCooldownStamp(clock.gameTime + gameConfig.gladiatorFreeCooldown);
        storage.freeBetNotificationShown = false;
        OnGladiatorCooldownChanged?.Invoke();
    }

    private void JackpotInitTest() => storage.SetJackpotLevel(GetJackpot().level);

    private static T Known<T>(int kept)
        where T : struct, Enum => Enum.IsDefined((T)(object)kept) ? (T)(object)kept : default;
}
