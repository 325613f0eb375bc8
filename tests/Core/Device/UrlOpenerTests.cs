/*
 * Checks which addresses CanOpenUrl lets through: http and https pass, while a file address, a
 * bare program name and an empty text do not.
 */
using Viruzurive.Core.Device;
using Viruzurive.Engine.Screens;

namespace Viruzurive.Tests.Core.Device;

public sealed class UrlOpenerTests
{
    [Theory]
    [InlineData("https://news.example/1", true)]
    [InlineData("http://news.example/1", true)]
    [InlineData("file:///bin/sh", false)]
    [InlineData("calculator.exe", false)]
    [InlineData("", false)]
    public void An_address_from_outside_can_only_be_a_page(string url, bool can)
    {
        using Screen screen = Screen.OpenOffscreen(8, 8);
        Assert.Equal(can, new UrlOpener(screen).CanOpenUrl(url));
    }
}
