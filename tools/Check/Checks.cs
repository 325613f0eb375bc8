/*
 * Runs a fixed list of content checks one after another against one shared ContentReport, which
 * gathers their faults and counts. Run hands the same report to each check and turns whatever a
 * check throws into a further fault, so that one failure does not end the run. The checks return
 * nothing: the caller, such as the tool's main program, reads the outcome from the report
 * afterwards.
 */
using Viruzurive.Art.Figures;
using Viruzurive.Battle.Rules.Checks;
using Viruzurive.BattleScene.Speech;
using Viruzurive.BattleView.Effects;
using Viruzurive.BattleView.Pictures;
using Viruzurive.Common.Content;
using Viruzurive.Common.Json;
using Viruzurive.Common.Texts;
using Viruzurive.Core.LoadingScreen;
using Viruzurive.Engine.Sound;
using Viruzurive.Engine.Text;
using Viruzurive.Game.Start.Configs;
using Viruzurive.Metagame.Adventures;
using Viruzurive.Metagame.Arenas.Draft;
using Viruzurive.Metagame.City.Houses;
using Viruzurive.Metagame.Events;
using Viruzurive.Metagame.Lessons;
using Viruzurive.Metagame.Quests;
using Viruzurive.Metagame.Skirmish;
using Viruzurive.Metagame.Warmode.Map;
using Viruzurive.Player.Pass;
using Viruzurive.PlayerView.Equipment;
using Viruzurive.PlayerView.Messages.Comics;
using Viruzurive.PlayerView.Shop.Checks;

namespace Viruzurive.Tools.Check;

/// <summary>
/// All checks, in the order in which their faults are reported. Each check lies in the folder of the feature that it checks.
/// </summary>
public static class Checks
{
    /// <summary>
    /// Run finds its checks only here and does not search for implementations of IContentCheck, so
    /// a new check takes effect once it is added to this list.
    /// </summary>
    private static readonly IContentCheck[] all =
    [
        new TextsCheck(),
        new TextKeysCheck(),
        new FontsCheck(),
        new SoundsCheck(),
        new BattleContentCheck(),
        new BattleSoundsCheck(),
        new FightersCheck(),
        new HeroFiguresCheck(),
        new EffectsCheck(),
        new BattlePicturesCheck(),
        new OfferedMapsCheck(),
        new SpeechCheck(),
        new ConfigurationsCheck(),
        new GameConfigCheck(),
        new LessonsCheck(),
        new ChaptersCheck(),
        new ComicsCheck(),
        new EquipmentCheck(),
        new MarketCheck(),
        new HousesCheck(),
        new HousePricesCheck(),
        new TownGrowthCheck(),
        new UpgradesCheck(),
        new QuestsCheck(),
        new GameEventsCheck(),
        new BattlePassCheck(),
        new AdventuresCheck(),
        new DraftsCheck(),
        new DuelsCheck(),
        new ChestOpeningsCheck(),
        new LoadingScreenCheck(),
    ];

    public static void Run(ContentReport report)
    {
        foreach (IContentCheck check in all)
            try
            {
                check.Run(report);
            }
            catch (ContentException unreadable)
            {
                // Unreadable content is an expected outcome, so the exception itself serves as the
                // fault, without the check's name. The general clause has to stay below this one.
                // Faults that the check reported before it threw are kept.
                report.Fault(unreadable);
            }
            catch (Exception unforeseen)
            {
                // If one check fails unexpectedly, the results of the others must still be reported.
                report.Fault(check.GetType().Name, "", $"ends early: {unforeseen}");
            }
    }
}
