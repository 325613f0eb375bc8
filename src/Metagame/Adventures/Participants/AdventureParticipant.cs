/*
 * Connects an adventure with the hero who goes on it. Only the hero's id is stored, and the hero
 * is looked up anew at each access. SelectHero stores the choice and then raises OnSelected;
 * AddExperience rewards the stored hero, reports back and shows the congratulation.
 */
using System.Globalization;
using Viruzurive.Core.Device;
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
        // An empty id stands for nobody; the setter writes it when given null.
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
            // Stored before the event is raised, so that handlers already see the hero as
            // selected.
            storage.hero = hero;
            OnSelected?.Invoke(hero);
        });

    public void Clear() => storage.hero = null;

    public void AddExperience(int amount, AdventureRewardAppliedDelegate appliedCallback)
    {
        // Kept in a local, because the callback may clear the storage before the congratulation
        // needs the hero.
        IHero? back = storage.hero;
        if (back is not null)
            back.experience += amount;
        // Called even when there is no hero to reward, so the caller can always go on.
        appliedCallback();
        if (back is not null)
            congratulation.Show(back, amount);
    }

    public bool Is(string heroId) => storage.hero?.id == heroId;
}

public interface IAdventureRewardAppliedCongratulation
{
    void Show(IHero hero, int experience);
}

public sealed class AdventureRewardAppliedCongratulation(
    IHeroesLevelUpController levelUp,
    IMessageDialog messageDialog,
    IInterpreter interpreter,
    IAudioPlayer audioPlayer
) : ObjectUnderProfiler, IAdventureRewardAppliedCongratulation
{
    public void Show(IHero hero, int experience)
    {
        audioPlayer.PlaySound("store_purchase");
        // The short name is preferred and the full one steps in when it is empty. ReturnToMetagame
        // goes to the dialog as its callback.
        messageDialog.ShowMessage(
            string.Format(
                CultureInfo.InvariantCulture,
                interpreter.Translate("adventures/ID_ADVENTURE_FINISHED_CONGRATULATION"),
                interpreter.Translate(hero.shortNameId.Length > 0 ? hero.shortNameId : hero.nameId),
                experience
            ),
            levelUp.ReturnToMetagame
        );
    }
}
