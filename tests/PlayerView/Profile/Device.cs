/*
 * Joins RemoteSaves to a folder that serves as its cloud and to a LoadedProfile as its local side,
 * so that tests can play, connect and flush with plain calls. Device passes itself in as dialog,
 * conflict resolver, level provider and currency repository, which lets it record each question in
 * heard and answer from a queue. Connect and Flush start work in RemoteSaves and then step the
 * profile's world through RunUntil until the result is there.
 */
using Viruzurive.Engine.Pictures;
using Viruzurive.Player.City;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Money;
using Viruzurive.Player.Storage;
using Viruzurive.PlayerView.Profile.Cloud;
using Viruzurive.PlayerView.Profile.Platform;

namespace Viruzurive.Tests.PlayerView.Profile;

/// <summary>A machine on which somebody plays, with a folder of saves that it may share with others.</summary>
internal sealed class Device : IDisposable, IQuestionDialog, IProfileConflictResolver, ICityLevelProvider, ICurrencyRepository
{
    /// <summary>
    /// Questions, warnings and profile conflicts share this queue, one answer each. Dequeue throws
    /// when it is empty, so a question that a test didn't expect can't pass unnoticed.
    /// </summary>
    private readonly Queue<bool> answers;

    public Device(string dataFolder, string savesFolder, params bool[] answers)
    {
        this.answers = new(answers);
        // The profile comes first, because the network and the saves are built from its services
        // and its world.
        profile = new(dataFolder);
        network = new(
            new SavesFolder(savesFolder, TimeProvider.System),
            profile.Get<IUserInfoStorage>(),
            profile.world.answers,
            TimeProvider.System,
            "Saves"
        );
        OfflineProfile main = new(profile.Get<IUserInfoStorage>(), this, this, profile, profile.Get<ILocalSaveChunk[]>());
        saves = new(network, new RemoteSavesProfileAdapter(main, this, profile), profile, this, profile, profile.preferences);
    }

    /// <summary>
    /// Handlers are dropped, so a subscriber hears of no change. The level has to be read from
    /// currentCityLevel.
    /// </summary>
    public event Action<int> OnCityLevelChanged
    {
        add { }
        remove { }
    }

    public event CurrencyAmountChangedDelegate OnCurrencyAmountChanged
    {
        add { }
        remove { }
    }

    public LoadedProfile profile { get; }
    public FolderSocialNetwork network { get; }
    public RemoteSaves saves { get; }

    /// <summary>What the player was asked or told.</summary>
    public List<string> heard => profile.messages;
    /// <summary>
    /// A sum over all heroes. Play sets a single one, so the level is 1 after Play(1, 1).
    /// </summary>
    public int currentCityLevel => profile.Get<HeroesStorage>().GetAllHeroesLevel();

    public void Play(int level, int gold)
    {
        // These two values decide between profiles: Play(5, 10) appears as "5 10" in the text that
        // Show records.
        profile.Get<IHeroesStorage>().SetHeroLevel("hero", level);
        profile.Get<IPurse>().SetCurrencyAmount("res2", gold);
    }

    /// <returns>Whether the profile was replaced by the saved one.</returns>
    public bool Connect(bool notify = false, bool resolveConflict = true)
    {
        // Null means that no result has come yet, which false couldn't express. It works whether
        // the callback comes at once or during a later step.
        bool? replaced = null;
        saves.LoadSave(notify, resolveConflict, result => replaced = result);
        RunUntil(() => replaced is not null);
        return replaced!.Value;
    }

    /// <summary>Waits until everything has been written.</summary>
    public void Flush()
    {
        // This only starts the saving. The flags of the storages tell when it is done, and
        // something changed in the meantime keeps the wait going.
        saves.Flush();
        RunUntil(() => profile.storages.All(storage => storage.syncedWithRemoteStorage));
    }

    /// <summary>
    /// Moves the world on by .02 seconds at a time while it waits, since work that runs in the
    /// world's routines would otherwise stand still.
    /// </summary>
    public void RunUntil(Func<bool> met) => OtherThreads.WaitUntil(met, () => profile.world.Step(.02f));

    public void ShowQuestionId(string questionId, Action<bool>? resultCallback) => ShowQuestion(questionId, resultCallback);

    public void ShowWarningId(string questionId, Action<bool>? resultCallback) => ShowQuestion(questionId, resultCallback);

    public void ShowQuestion(string question, Action<bool>? resultCallback)
    {
        // Noted before the answer is given, because the callback may ask the next question right
        // away and the order in heard would be wrong.
        heard.Add(question);
        // Without a callback the argument isn't evaluated either, so no answer is used up.
        resultCallback?.Invoke(answers.Dequeue());
    }

    public void Show(IOfflineProfile localProfile, IOfflineProfile remoteProfile, ProfileConflictResolvedDelegate resolvedCallback)
    {
        heard.Add($"{localProfile.userLevel} {localProfile.goldTotal} or {remoteProfile.userLevel} {remoteProfile.goldTotal}");
        // True chooses the local profile, false the one from the cloud.
        resolvedCallback(answers.Dequeue());
    }

    public int GetCurrencyAmount(string currencyId) => profile.Get<IPurse>().GetCurrencyAmount(currencyId);

    /// <summary>
    /// Amounts can be read but nothing else is supported. Throwing makes it plain at once when the
    /// saves begin to need more of the repository.
    /// </summary>
    public bool CanPayBill(IBill bill) => throw new NotSupportedException();

    public void PayBill(IBill bill) => throw new NotSupportedException();

    public void AddIncome(IIncome income, bool notify, bool playSound) => throw new NotSupportedException();

    public void NotifyCurrenciesAmountChanged() => throw new NotSupportedException();

    public IEnumerable<string> GetSupportedCurrencies() => throw new NotSupportedException();

    public Sprite? GetCurrencySprite(string currency, IconPurpose purpose) => throw new NotSupportedException();

    public string GetCurrencyLocalizationNameId(string currency) => throw new NotSupportedException();

    public string GetCurrencyDescription(string currency) => throw new NotSupportedException();

    public CurrencyType GetCurrencyType(string currency) => throw new NotSupportedException();

    public int GetCurrencyTextIcon(string currency) => throw new NotSupportedException();

    public string GetCurrencyId(string currencyName) => throw new NotSupportedException();

    public string GetCurrencyName(string currencyId) => throw new NotSupportedException();

    public int GetCurrencyValue(string currency) => throw new NotSupportedException();

    public string GetCurrencyStorageBuildingName(string currency) => throw new NotSupportedException();

    public void Dispose() => profile.Dispose();
}
