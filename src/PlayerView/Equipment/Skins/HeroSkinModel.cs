/*
 * Keeps the tasks that lead to skins and feeds them the game's events. Builder makes a task for
 * each configured skin that isn't unlocked yet and restores its saved progress. From then on each
 * change of a task goes through TaskChanged, which tells the listeners and saves it under the id
 * of its reward. A completed task doesn't unlock the skin: that takes a call to ProvideReward.
 */
using Viruzurive.BattleScene.Skins;
using Viruzurive.Player.City;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Equipment.Skins;
using Viruzurive.Player.Shop;
using Viruzurive.Player.Tower;
using Viruzurive.PlayerView.Equipment.Skins.Tasks;

namespace Viruzurive.PlayerView.Equipment.Skins;

public interface IHeroSkinModel
{
    event Action<IHeroSkinTask>? OnTaskChanged;

    /// <summary>Gives the player the skin that he has earned with this task.</summary>
    void ProvideReward(IHeroSkinTask task);
    void OnEvent(IHeroSkinEvent ev);

    /// <summary>
    /// Completes tasks that the server reports as done. The methods after this one do the same for tower floors, buildings and packs.
    /// </summary>
    void ServerUnlockTest();
    void TowerUnlockTest(IGameServicesProvider servicesProvider);
    void BuildingBuiltTest(ICityBuildingStructure buildingStructure);
    void BuyShopPackTest(IGameServicesProvider servicesProvider);
    IHeroSkinTask? FindTaskById(string id);
    IEnumerable<IHeroSkinTask> allTasks { get; }
}

/// <summary>The tasks of all coats that the player lacked when the game started.</summary>
public sealed class HeroSkinModel : IHeroSkinModel
{
    /// <summary>
    /// Completed tasks stay in the list, and the skin selector uses them to tell which skins are
    /// ready to take.
    /// </summary>
    private readonly List<IHeroSkinTask> tasks;
    private readonly IHeroSkinStorage storage;
    private readonly IHeroesUnlocker heroesUnlocker;

    private HeroSkinModel(List<IHeroSkinTask> tasks, IHeroSkinStorage storage, IHeroesUnlocker heroesUnlocker)
    {
        (this.tasks, this.storage, this.heroesUnlocker) = (tasks, storage, heroesUnlocker);
        // Done after Builder has loaded the saved progress, so loading doesn't trigger TaskChanged
        // and write it all back.
        foreach (IHeroSkinTask task in tasks)
            task.OnChanged += TaskChanged;
    }

    public event Action<IHeroSkinTask>? OnTaskChanged;

    public IEnumerable<IHeroSkinTask> allTasks => tasks;

    /// <summary>
    /// Doesn't look at whether the task is completed, so that is for the caller to make sure of.
    /// </summary>
    public void ProvideReward(IHeroSkinTask task) => heroesUnlocker.Unlock(task.reward, 1);

    public void OnEvent(IHeroSkinEvent ev)
    {
        // Goes through a copy, so the loop would survive a change to the list by a handler.
        // Completion is checked just before each call, not once for all.
        foreach (IHeroSkinTask task in tasks.ToArray())
            if (!task.isCompleted)
                task.OnEvent(ev);
    }

    public void ServerUnlockTest()
    {
        IReadOnlyList<string> granted = storage.ReadServerUnlockRewards();
        // FindTaskById compares exactly, so the ids are put in upper case first: "skin_a" finds
        // the reward "SKIN_A". Ids without a task and completed tasks are passed over.
        foreach (string id in granted)
            if (FindTaskById(id.ToUpperInvariant()) is { isCompleted: false } task)
                task.TotalComplete();
        // Cleared after the loop, so that an exception in it leaves the rewards to be read again.
        if (granted.Count > 0)
            storage.ClearServerUnlockRewards();
    }

    /// <summary>
    /// The event adds 1 to the number it is given, so a towerLevel of 4 is reported as wave 5.
    /// </summary>
    public void TowerUnlockTest(IGameServicesProvider servicesProvider) =>
        OnEvent(new UnlockWaveEvent("tower", servicesProvider.Require<ITowerStorage>().towerLevel));

    public void BuildingBuiltTest(ICityBuildingStructure buildingStructure)
    {
        // Asks the tasks directly instead of sending events, because the structure holds what was
        // built earlier.
        foreach (BuildBuilding task in tasks.OfType<BuildBuilding>().Where(static task => !task.isCompleted))
            task.RetrospectiveTest(buildingStructure);
    }

    public void BuyShopPackTest(IGameServicesProvider servicesProvider)
    {
        IShopStorage shop = servicesProvider.Require<IShopStorage>();
        foreach (BuyShopPack task in tasks.OfType<BuyShopPack>().Where(static task => !task.isCompleted))
            task.RetrospectiveTest(shop);
    }

    /// <summary>
    /// The id is that of the reward, not of the task's kind. Gives null for a skin that was already
    /// unlocked when the model was built.
    /// </summary>
    public IHeroSkinTask? FindTaskById(string id) => tasks.Find(task => task.reward == id);

    private void TaskChanged(IHeroSkinTask task)
    {
        // Listeners come first, so Save also catches what they change in the task.
        OnTaskChanged?.Invoke(task);
        storage.Write(task.reward, task.Save());
    }

    public static class Builder
    {
        public static HeroSkinModel Build(IGameServicesProvider services)
        {
            IHeroSkinStorage storage = services.Require<IHeroSkinStorage>();
            IHeroesStorage heroes = services.Require<IHeroesStorage>();
            HeroSkinTaskFactory factory = new(services.Require<IClock>());
            List<IHeroSkinTask> tasks = [];
            foreach (
                HeroSkinParametersConfig.Record record in services.Require<IConfigsRepository>().GetConfig<IHeroSkinConfig>("")!.records
            )
            {
                // No task is made for a skin the player has, so allTasks doesn't contain it.
                if (heroes.IsHeroSkinUnlocked(record.reward))
                    continue;
                IHeroSkinTask task = factory.CreateTask(record.task_id, record, services);
                // Without saved progress the task stays as the factory made it.
                if (storage.Read(record.reward) is { } saved)
                    task.Load(saved);
                tasks.Add(task);
            }
            return new(tasks, storage, services.Require<IHeroesUnlocker>(SubsystemIdentity.HERO_SKINS_REPOSITORY));
        }
    }
}
