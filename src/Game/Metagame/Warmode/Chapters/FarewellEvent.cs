/*
 * Plays the closing dialog of a chapter as an automatic event. RunEvent checks that it is due,
 * marks it as heard, has the speech view loaded and starts the dialog there. The closing of that
 * view leads through Heard to OnEventShown, while the paths that show nothing call FinishEvent, so
 * the event ends either way.
 */
using System.Globalization;
using Viruzurive.Engine.Frames;
using Viruzurive.Game.BattleScene.Speech;
using Viruzurive.Game.Metagame.AutoEvents;
using Viruzurive.Game.Metagame.Heroes;
using Viruzurive.Game.Metagame.Messages.Talks;
using Viruzurive.Game.Metagame.Warmode.Provinces;

namespace Viruzurive.Game.Metagame.Warmode.Chapters;

/// <summary>Once the way out of a land is open, whoever has led through it says a last word.</summary>
public sealed class FarewellEvent(
    IWidgetsStatusProvider widgetsStatusProvider, IProvincesProvider provinces, IWarmodeStorage storage, ScenarioViewViewLoader viewLoader, IHeroesRepository heroes)
    : MetagameAutoEvent(widgetsStatusProvider)
{
    protected override void RunEvent()
    {
        // The dialog is looked up last, so the speech config is loaded only when the flag and the
        // provinces already allow a farewell.
        if (storage.farewellHeard || !provinces.GetUserProvinces().Any(static province => province.chapterExit) || FindFarewell() is not { } farewell)
        {
            FinishEvent();
            return;
        }
        // Set before the view is asked for, so it stays set even if no view arrives.
        storage.farewellHeard = true;
        viewLoader.FindView(view =>
        {
            if (view is null)
            {
                FinishEvent();
                return;
            }
            // Hooked up before Activate, so that the closing can't be missed.
            Listen(() => view.OnClosed += Heard, () => view.OnClosed -= Heard);
            view.SetService(new ScenarioSpeechViewMetagameService(heroes));
            view.SetPlace(null);
            view.Activate(farewell);
        });
    }

    private void Heard(IWidget view) => OnEventShown();

    private ScenarioSpeechDialog? FindFarewell()
    {
        // The stored chapter counts from 0 and the ids from 1: chapter 0 looks for
        // "chapter_1_end". A missing config or dialog gives null, and RunEvent then finishes
        // without a word.
        string id = string.Create(CultureInfo.InvariantCulture, $"chapter_{storage.currentChapter + 1}_end");
        return World.current.resources.Load<ScenarioSpeechConfig>(ScenarioSpeechConfigLoader.Location)?.dialogs.FirstOrDefault(talk => talk.id == id);
    }
}
