/*
 * Checks that the interface of the campaign map leaves the province badges free to be touched. The
 * test builds a chapter's gallery page, switches on the extra buttons, gives the player the whole
 * grid, and then tries several window sizes. The helper turns a badge's touch area into corner
 * points, which the main camera projects to the screen for the pointer system to judge.
 */
using Viruzurive.Engine.Pictures;
using Viruzurive.Engine.Pointers;
using Viruzurive.Engine.Stages;
using Viruzurive.Gallery;
using Viruzurive.Metagame.Adventures.Window;
using Viruzurive.Metagame.Warmode.Map.Grid;
using Viruzurive.Metagame.Warmode.Map.Provinces;
using Viruzurive.Metagame.Warmode.Screen;
using Viruzurive.Player.Adventures;
using Viruzurive.Tests.Core.Windows;

namespace Viruzurive.Tests.Metagame.Warmode.Map;

public sealed class FreeLandTests
{
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    [InlineData(5)]
    public void No_button_lies_over_what_a_province_has_gathered(int chapter)
    {
        using GameTexts texts = new() { language = "ru" }; // the longer words
        using Stage stage = new();
        GalleryPages.Find($"chapter-{chapter}")!.Build(stage);
        WarmodeView view = stage.world.scenes.Find<WarmodeView>()!;
        view.pvpButton.sceneObject.active = view.battlePassButton.sceneObject.active = true;
        view.ShowExitChapterButton(true);
        view.X2ExpChanged(unlocked: true, available: true, timeLeft: 4_215);
        AdventureModeView adventure = view.buttons.AddAdventureEntry();
        adventure.ShowState(AdventureState.InProgress);
        BezierProvincesGrid grid = stage.world.scenes.Find<BezierProvincesGrid>()!;
        foreach (int id in grid.all.Select(province => province.id))
            grid.SetProvinceBelongToUser(id, true);
        grid.UpdateBoundaries();

        // Hits are gathered instead of asserted on the spot, so a failure lists every covered
        // badge at every size.
        List<string> covered = [];
        foreach ((int width, int height) in ((int, int)[])[(1280, 720), (960, 720), (1152, 720), (1680, 720)])
        {
            // The stage has to run a little after the change of size, before places are measured.
            stage.Resize(width, height);
            stage.Run(.1f);
            // At a height of 720 the entry's middle must lie between 360 and 612.
            Assert.InRange(adventure.sceneObject.rectangle.worldMiddle.Y, height / 2, height * .85f); // below the town's name
            foreach (ProvinceView province in grid.provincesViews.Cast<ProvinceView>())
            foreach (
                ProvinceCurrencyView badge in province.currenciesViewParent.sceneObject.FindAll<ProvinceCurrencyView>(inactiveToo: true)
            )
                if (
                    Corners(badge.touchArea)
                        .Any(corner => stage.world.pointers.IsOverInterface(Camera.Main(stage.world)!.WorldToScreen(corner)))
                )
                    covered.Add($"{width} x {height}: {badge.sceneObject.name} of {province.sceneObject.name}");
        }
        Assert.Empty(covered);
    }

    private static IEnumerable<Vector2> Corners(BoxArea area)
    {
        // The area's offset counts from its transform, so an area of 2 by 1 gives corners 1 aside
        // and .5 above or below the shifted middle.
        Vector2 middle = new Vector2(area.transform.position.X, area.transform.position.Y) + area.offset;
        return from x in (float[])[-.5f, .5f] from y in (float[])[-.5f, .5f] select middle + area.size * new Vector2(x, y);
    }
}
