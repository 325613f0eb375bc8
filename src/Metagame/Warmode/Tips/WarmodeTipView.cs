/*
 * Shows a province's tip in a window that can be filled again for another province. FillWith sets
 * every changing part anew, including what must be hidden, so nothing stays from the previous tip.
 * It should run before Open, as WarmodeTip does.
 */
using Viruzurive.PlayerView.Heroes.Portraits;

namespace Viruzurive.Metagame.Warmode.Tips;

public interface IWarmodeTipView
{
    void Open();
    void FillWith(IWarmodeTipInfo info);
}

public interface IWarmodeTipViewLoader
{
    void LoadView(Action<IWarmodeTipView?> loadedCallback);
}

public sealed class WarmodeTipViewLoader(ComponentLocator location, IGameServicesProvider servicesProvider)
    : ViewLoader<IWarmodeTipView>(location, servicesProvider, GameData.Battle),
        IWarmodeTipViewLoader;

public sealed class WarmodeTipView : Widget, IWarmodeTipView
{
    /// <summary>
    /// The alpha of a stat that needs no improving: it stays readable but steps back.
    /// </summary>
    private const float Unimportant = .5f;

    public required LocalizedText provinceName { get; init; }

    /// <summary>The portraits of the recommended heroes. Each lies in a frame that is shown or hidden with it.</summary>
    public required ImageMiniAvatarView[] teamHeroes { get; init; }
    public required Label anyTeamLabel { get; init; }
    public required LocalizedText tacticsDescription { get; init; }
    public required CanvasGroup mightStat { get; init; }
    public required CanvasGroup luckStat { get; init; }
    public required CanvasGroup vitalityStat { get; init; }
    public required CanvasGroup intelligenceStat { get; init; }
    public required CanvasGroup regenStat { get; init; }
    public required CanvasGroup dexterityStat { get; init; }
    public required CanvasGroup armorStat { get; init; }
    public required CanvasGroup kindredStat { get; init; }

    public void FillWith(IWarmodeTipInfo info)
    {
        provinceName.key = info.provinceNameLocalizationId;
        // A missing list and an empty one both count as 0, and then the label for any team
        // appears.
        int heroes = info.heroes?.Count ?? 0;
        anyTeamLabel.sceneObject.active = heroes == 0;
        for (int i = 0; i < teamHeroes.Length; i++)
        {
            // With two heroes and three frames, frames 0 and 1 are shown and 2 is hidden. Hiding
            // the parent removes the frame together with the face.
            teamHeroes[i].transform.parent!.sceneObject.active = i < heroes;
            if (i < heroes)
                info.heroes![i].ConnectToPortrait(teamHeroes[i]);
        }
        // An empty key means the tip has no tactics of its own, so the general text is used.
        tacticsDescription.key =
            info.tacticsLocalizationId.Length > 0 ? info.tacticsLocalizationId : "default/ID_WARMODE_TIP_USE_ANY_TACTICS";
        Mark(mightStat, info.improveMight);
        Mark(luckStat, info.improveLuck);
        Mark(vitalityStat, info.improveVitality);
        Mark(intelligenceStat, info.improveIntelligence);
        Mark(regenStat, info.improveRegeneration);
        Mark(dexterityStat, info.improveDexterity);
        Mark(armorStat, info.improveArmor);
        Mark(kindredStat, info.improveKindred);
    }

    /// <summary>
    /// Sets the alpha in both cases, so a stat highlighted by an earlier tip is dimmed again.
    /// </summary>
    private static void Mark(CanvasGroup stat, bool isImportant) => stat.alpha = isImportant ? 1 : Unimportant;
}
