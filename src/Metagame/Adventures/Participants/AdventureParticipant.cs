using Viruzurive.Player.Adventures;
using Viruzurive.Player.Heroes;
using Viruzurive.PlayerView.Heroes.LevelUp;

namespace Viruzurive.Metagame.Adventures.Participants;

public interface IAdventureParticipantStorage
{
    IHero? hero { get; set; }
}

public sealed class AdventureParticipantStorage(IHeroesRepository heroesRepository, IAdventureTaskStorage taskStorage)
    : ObjectUnderProfiler,
        IAdventureParticipantStorage
{
    public IHero? hero
    {
        get => taskStorage.participantHeroId is { Length: > 0 } id ? heroesRepository.GetHeroBy(id) : null;
        set => taskStorage.participantHeroId = value?.id ?? "";
    }
}

public sealed class AdventureParticipant(
    IAdventureParticipantSelector selector,
    IAdventureParticipantStorage storage,
    IAdventureRewardAppliedCongratulation congratulation
) : ObjectUnderProfiler, IAdventureParticipant
{
    public event AdventureParticipantSelectedDelegate? OnSelected;

    public bool selected => storage.hero is not null;

    public void SelectHero(IAdventureParticipantRestrictions restrictions) => selector.SelectHero(restrictions, hero =>
        {
            storage.hero = hero;
            OnSelected?.Invoke(hero);
        });

    public void Clear() => storage.hero = null;

    public void AddExperience(int amount, AdventureRewardAppliedDelegate appliedCallback)
    {
        if (storage.hero is { } hero)
            hero.experience += amount;
        appliedCallback();
        congratulation.Show();
    }

    public bool Is(string heroId) => storage.hero?.id == heroId;
}

public interface IAdventureRewardAppliedCongratulation
{
    void Show();
}

public sealed class AdventureRewardAppliedCongratulation(
    IHeroesLevelUpController levelUp,
    IMessageDialog messageDialog,
    IAudioPlayer audioPlayer
) : ObjectUnderProfiler, IAdventureRewardAppliedCongratulation
{
    public void Show()
    {
        audioPlayer.PlaySound("store_purchase");
        messageDialog.ShowMessageId("adventures/ID_ADVENTURE_FINISHED_CONGRATULATION", levelUp.ReturnToMetagame);
    }
}
