/*
 * Checks that leaving the map frees its textures, by going back and forth between city and map and
 * comparing the texture counts in the city.
 */
using Viruzurive.Tests.Game.Start;

namespace Viruzurive.Tests.Metagame.Warmode.Map;

public sealed class MapPicturesTests
{
    [Fact]
    public void A_map_that_is_left_takes_its_pictures_with_it()
    {
        using FreshFolder folder = new();
        // The menu has hardly any pictures of its own.
        using GameStage game = new(folder.path, toMenu: true);
        game.EnterWarmode();
        int[] textures = new int[3];
        for (int i = 0; i < textures.Length; i++)
        {
            game.Runner.StartCityBuilderRegime();
            game.RunUntil(() => game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false });
            game.Stage.Run(1);
            textures[i] = game.Stage.machine.batch.textures.count;
            game.EnterWarmode();
            game.Stage.Run(1);
            // Without this the test could pass with a map that loads no textures at all.
            Assert.True(game.Stage.machine.batch.textures.count > textures[i]);
        }
        // The first count is left out, so what the first visits load for good does no harm.
        Assert.Equal(textures[1], textures[2]);
    }
}
