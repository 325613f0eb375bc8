using System.Diagnostics;
using Viruzurive.Common.Content;
using Viruzurive.Common.Texts;
using Viruzurive.Core.Assets;
using Viruzurive.Core.Windows;
using Viruzurive.Engine.Figures;
using Viruzurive.Engine.Stages;
using Viruzurive.Gallery;
using Viruzurive.Game.Metagame.Heroes;
using Viruzurive.Game.Metagame.Heroes.Cards;
using Viruzurive.Game.Start;

namespace Viruzurive.Bench;

/// <summary>From the touch of a hero until he stands on his card and moves: for the first, and for the next one.</summary>
internal sealed class HeroCards : IMeasurement
{
    private const int Frames = 200;

    public IReadOnlyList<string> names => ["hero_card_first_ms", "hero_card_next_ms", "hero_card_frame_ms"];

    public IEnumerable<Figure> Take()
    {
        Localization.table = new TextSheets(ContentFolder.Find());
        using Stage stage = new();
        stage.machine.AddGameResources();
        UIManager manager = stage.world.MakeView<UIManager>("Metagame/UI/UIManager");
        SampleRoster roster = new(stage, manager.transform);
        IHeroInfoDisplay cards = roster.MakeCards();
        stage.Run(.5f);
        IHero[] heroes = [.. roster.Heroes.userHeroes];
        yield return new("hero_card_first_ms", Open(heroes[0]), "ms");
        stage.Run(1);
        yield return new("hero_card_next_ms", heroes.Skip(1).Select(Open).Order().ElementAt(heroes.Length / 2), "ms");
        double[] frames = [.. Enumerable.Range(0, Frames).Select(_ => Time(() => stage.Step())).Order()];
        yield return new("hero_card_frame_ms", frames[Frames / 2], "ms");

        double Open(IHero hero) => Time(() =>
        {
            cards.ShowFullInfo(new(hero, roster.Health, true, false, true, false, true, true));
            do stage.Step();
            while (roster.services.Get<HeroFullInfoView>() is not { } card || card.figure.Get<FigureImage>() is not { isShown: true, figure.fighter.Name: var shown } || shown != hero.character);
        });
    }

    private static double Time(Action work)
    {
        long start = Stopwatch.GetTimestamp();
        work();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }
}
