/*
 * Builds the profile by walking a fixed table of sections: each one is read from the disk of the
 * current mode, wrapped in a storage object and registered. LoadProfile sets up the table, the
 * chunk array and the cleaner; then LoadStorage and StorageLoaded call each other through the
 * disk's callback until the index reaches the end, where FinishProfile registers what depends on
 * the storages. The arrays sections and profileChunks share their indexes. inProgress stays true
 * until the last step, and the operation that runs the loader waits by polling it.
 */
using Viruzurive.Core.Device;
using Viruzurive.Player.Ads;
using Viruzurive.Player.Adventures;
using Viruzurive.Player.Arenas;
using Viruzurive.Player.Arenas.Gladiators;
using Viruzurive.Player.Boosters;
using Viruzurive.Player.Chests;
using Viruzurive.Player.City;
using Viruzurive.Player.Duels;
using Viruzurive.Player.Events;
using Viruzurive.Player.Gifts;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Heroes.Equipment.Skins;
using Viruzurive.Player.Lessons;
using Viruzurive.Player.Messages;
using Viruzurive.Player.Money;
using Viruzurive.Player.Pass;
using Viruzurive.Player.Quests;
using Viruzurive.Player.Shop;
using Viruzurive.Player.SpellBook;
using Viruzurive.Player.Statistics;
using Viruzurive.Player.Storage;
using Viruzurive.Player.Tower;
using Viruzurive.Player.Warmode;
using Viruzurive.PlayerView.Profile.ClientModes;

namespace Viruzurive.PlayerView.Profile.Loading;

/// <summary>Reads the sections one after another, in an order that is also that of the cloud save.</summary>
internal sealed class ProfileLoader(IGameServicesProvider servicesProvider, float progressFactor) : ObjectUnderProfiler
{
    /// <summary>
    /// The index of the failed section is added to this number: Purse, at index 2, gives 3002.
    /// </summary>
    private const int FirstErrorNumber = 3000;

    private ProfileSection[] sections = [];
    /// <summary>
    /// Entry i holds the storage made from sections[i]. The array is registered before it is
    /// filled, so its entries stay null until their sections have been read.
    /// </summary>
    private ILocalSaveChunk[] profileChunks = [];

    /// <summary>Whether sections are being read, or a message about a fault in one of them is open.</summary>
    public bool inProgress { get; private set; }

    /// <summary>
    /// Needs the net mode factory to be registered already. If the disk answers within the call,
    /// the whole profile is loaded when this returns, and inProgress is false again.
    /// </summary>
    public void LoadProfile()
    {
        INetModeEntitiesFactory factory = servicesProvider.Require<INetModeEntitiesFactory>();
        IDeviceDisk disk = factory.CreateModeDisk(servicesProvider);
        servicesProvider.Register(disk, GameData.Common);
        sections = Sections(factory.GetUserInfoStorageType());
        profileChunks = new ILocalSaveChunk[sections.Length];
        servicesProvider.Register(profileChunks, GameData.Common);
        IEnumerable<string> ids = sections.Select(section => section.storageId);
        // The dialogs are fetched with Get, since the cleaner also works without them. Its
        // constructor copies the ids, so the lazy query isn't run again later.
        servicesProvider.Register(
            new ProgressCleaner(disk, ids, servicesProvider.Get<IWaitDialog>(), servicesProvider.Get<IMessageDialog>()),
            GameData.Common
        );
        LoadStorage(disk, 0);
    }

    /// <summary>
    /// A row's position decides when it is read, its index in profileChunks and its error number,
    /// so a row inserted in the middle shifts all three for those after it. Only the user info row
    /// gets its type from the net mode. The three rows with a third argument give the entity id
    /// under which their storage is registered.
    /// </summary>
    private static ProfileSection[] Sections(Type userInfoStorageType) =>
        [
            new(typeof(HeroSkinStorage), HeroSkinStorage.STORAGE_ID),
            new(typeof(SystemInfoStorage), SystemInfoStorage.STORAGE_ID),
            new(typeof(Purse), Purse.STORAGE_ID),
            new(typeof(BuildingsStateStorage), BuildingsStateStorage.STORAGE_ID),
            new(typeof(WarmodeStorage), WarmodeStorage.STORAGE_ID),
            new(typeof(QuestsStorage), QuestsStorage.STORAGE_ID),
            new(typeof(StatisticsStorage), StatisticsStorage.STORAGE_ID),
            new(typeof(TowerStorage), TowerStorage.STORAGE_ID),
            new(typeof(HeroesStorage), HeroesStorage.STORAGE_ID),
            new(typeof(InventoryStorage), InventoryStorage.STORAGE_ID),
            new(typeof(AdsStorage), AdsStorage.STORAGE_ID),
            new(typeof(AchievementsStorage), AchievementsStorage.STORAGE_ID),
            new(typeof(LootboxesStorage), LootboxesStorage.STORAGE_ID),
            new(typeof(TutorialStorage), TutorialStorage.STORAGE_ID),
            new(typeof(ShopStorage), ShopStorage.STORAGE_ID),
            new(typeof(NewsStorage), NewsStorage.STORAGE_ID),
            new(userInfoStorageType, UserInfoStorage.STORAGE_ID),
            new(typeof(DailyBonusStorage), DailyBonusStorage.STORAGE_ID),
            new(typeof(ComicsStorage), ComicsStorage.STORAGE_ID),
            new(typeof(EconomicsStorage), EconomicsStorage.STORAGE_ID),
            new(typeof(BoostersStorage), BoostersStorage.STORAGE_ID),
            new(typeof(ColliseumStorage), ColliseumStorage.STORAGE_ID, "Colliseum"),
            new(typeof(SurvivalStorage), SurvivalStorage.STORAGE_ID, "Survival"),
            new(typeof(OneVsOneStorage), OneVsOneStorage.STORAGE_ID, "OneVsOne"),
            new(typeof(GladiatorStorage), GladiatorStorage.STORAGE_ID),
            new(typeof(SpellBookStorage), SpellBookStorage.STORAGE_ID),
            new(typeof(PvpModeStorage), PvpModeStorage.STORAGE_ID),
            new(typeof(AdventuresModeRemoteStorage), AdventuresModeRemoteStorage.STORAGE_ID),
            new(typeof(BattlePassRemoteStorage), BattlePassRemoteStorage.STORAGE_ID),
            new(typeof(GameEventsRemoteStorage), GameEventsRemoteStorage.STORAGE_ID),
            new(typeof(ReturnersGiftsStorage), ReturnersGiftsStorage.STORAGE_ID),
            new(typeof(YooMoneyStorage), YooMoneyStorage.STORAGE_ID),
            new(typeof(HeroesPremiumFeaturesStorage), HeroesPremiumFeaturesStorage.STORAGE_ID),
            new(typeof(PvpWorldStorage), PvpWorldStorage.STORAGE_ID),
            new(typeof(NewerSections), NewerSections.STORAGE_ID),
        ];

    /// <summary>
    /// Starts the read of one section; the next read starts only from StorageLoaded, so two
    /// sections are never read at once. With a disk that answers within the call, the calls nest
    /// one level deeper for each section.
    /// </summary>
    private void LoadStorage(IDeviceDisk disk, int storageIndex)
    {
        // The table has 35 rows, so index 34 is the last one read and index 35 ends the chain.
        if (storageIndex == sections.Length)
        {
            FinishProfile(disk);
            return;
        }
        // Set before the read, because the disk may answer within the call and FinishProfile may
        // already have cleared the flag by the time Read returns.
        inProgress = true;
        ProfileSection section = sections[storageIndex];
        // Null data counts as a failed read. Nothing is registered for it, so the later retry
        // doesn't register the section twice.
        disk.Read(section.storageId, data =>
        {
            if (data is not null)
            {
                // The compiler can't check this call: each type in the table must derive from
                // UserDataStorage and have a public constructor that accepts the data and the
                // disk, or loading throws when its turn comes.
                UserDataStorage storage = (UserDataStorage)Activator.CreateInstance(section.storageType, data, disk)!;
                servicesProvider.Register(storage, section.entityId, GameData.Common);
                profileChunks[storageIndex] = storage;
            }
            StorageLoaded(data is not null, disk, storageIndex);
        });
    }

    private void StorageLoaded(bool success, IDeviceDisk disk, int storageIndex)
    {
        if (success)
        {
            // Sections count equally: a factor of 0.35 over 35 sections adds 0.01 for each. Failed
            // tries add nothing.
            servicesProvider.Require<IProgressIndicator>().progress += progressFactor / sections.Length;
            LoadStorage(disk, storageIndex + 1);
            return;
        }
        string reason = servicesProvider.Require<IInterpreter>().Translate("default/ID_NO_INTERNET_CONNECTION");
        // Loading stands still until the message calls back, and then asks for the same index
        // again, so the sections already read are kept. inProgress remains true meanwhile.
        servicesProvider
            .Require<IMessageDialog>()
            .ShowMessage($"{reason}(ERROR_NO: {FirstErrorNumber + storageIndex})", () => LoadStorage(disk, storageIndex));
    }

    /// <summary>
    /// Runs after the last section, since HandOver gets the filled array and the statistics need
    /// their storage to be registered.
    /// </summary>
    private void FinishProfile(IDeviceDisk disk)
    {
        servicesProvider.Require<NewerSections>().HandOver(profileChunks);
        servicesProvider.Register(new UserStatistics(servicesProvider.Require<IStatisticsStorage>()), GameData.Common);
        servicesProvider.Register(InLateUpdateFlushPolicy.Create(disk), GameData.Common);
        // Without a message dialog there is no notifier. Without a widgets provider there still is
        // one, and it then doesn't wait for the main screen.
        if (servicesProvider.Get<IMessageDialog>() is { } messageDialog)
            servicesProvider.Register(
                new ProfileFaultNotifier(disk, messageDialog, servicesProvider.Get<IWidgetsStatusProvider>()),
                SubsystemIdentity.RELEASABLE,
                GameData.Common
            );
        // Must stay last: once this is false, ProfileLoadingOperation ends and the following
        // operations may ask for anything registered above.
        inProgress = false;
    }
}
