using System.Text;

namespace Brenk.Tests;

public sealed class HttpTests : IDisposable
{
    readonly WebServer mServer = new();
    readonly LogLines mLog = new();
    readonly CompHttp mHttp = Gamer.Scene.AddComponent<CompHttp>();

    public void Dispose()
    {
        Gamer.Scene.RemoveComponent<CompHttp>();
        mServer.Dispose();
        mLog.Dispose();
    }

    [Theory]
    [InlineData("200 OK", "", "")]
    [InlineData("304 Not Modified", "", "304 Not Modified")]
    [InlineData("404 Not Found", "http get error ", "404 Not Found")]
    [InlineData("500 Oops", "http get error ", "500 Oops")]
    public void AnswersAndFailuresReachWhoeverAsked(string status, string getError, string postError)
    {
        mServer.Tricks["tea"] = WebServer.Answer(status.StartsWith("304") ? "" : "茶", status);
        Assert.Equal(getError, Ask("tea").Error);
        Assert.Equal(postError, Ask("tea", eHttpMethod.Post).Error);
        Assert.Equal(["tea", "teaform"], mServer.Asked);
    }

    [Fact]
    public void ServersThatStallOrNeverEndAreGivenUp()
    {
        mServer.Tricks["slow"] = WebServer.Stall;
        mServer.Tricks["endless"] = WebServer.NeverEnd;
        Assert.Equal("http get error ", Ask("slow", timeout: 1).Error);
        Assert.Equal("http get error ", Ask("endless", timeout: 1).Error);
        Assert.Contains(mLog.Lines, line => line.Contains("endless: ") && line.StartsWith("warning"));
    }

    [Fact]
    public void WhatCannotBeAskedFailsInTheNextFrame()
    {
        var errors = new List<string>();
        foreach (var address in (string[])["no address", "file:///etc/passwd", "ftp://me:secret@localhost/a#secret"])
            mHttp.Get(address, info => errors.Add(info.Error), eHttpResultType.String, 1);
        Assert.Empty(errors);
        mHttp.OnUpdate(0);
        Assert.Equal(3, errors.Count);
        Assert.All(errors, error => Assert.StartsWith("error ", error));
        Assert.DoesNotContain(errors.Concat(mLog.Lines), line => line.Contains("secret"));
    }

    [Theory]
    [InlineData("http://example.org/a?b=1", "https://example.org/a?b=1")]
    [InlineData("http://example.org:8001/a", "https://example.org:8001/a")]
    [InlineData("https://example.org/a", "https://example.org/a")]
    [InlineData("http://localhost:80/a", "http://localhost/a")]
    public void OnlyThisMachineIsAskedInTheClear(string address, string asked) => Assert.Equal(asked, Servers.Address(address).AbsoluteUri);

    [Fact]
    public void ScriptsFetchTextsAndSendForms()
    {
        mServer.Tricks["tea"] = WebServer.Answer("茶");
        using var lua = new LuaState(_ => Encoding.UTF8.GetBytes($$"""
            answers = {}
            local function keep(ok, text) answers[#answers + 1] = tostring(ok) .. " " .. tostring(text) end
            Brenk.HttpManager.ReqHttp("", keep)
            Brenk.HttpManager.ReqHttp(" {{mServer.Root}}/tea?password=secret ", keep)
            Brenk.HttpManager.PostHttp("{{mServer.Root}}/form", keep, { name = "a&b=c d" })
            """));
        lua.Add(typeof(HttpManager).Assembly);
        lua.Require("test");

        var answers = lua.Table("answers")!;
        RunUntil(() => answers.ToArray().Length == 3);
        Assert.Equal(["false ", "false nil", "true 茶"], answers.ToArray().Order());
        Assert.Equal(["formname=a%26b%3Dc+d", "tea?password=secret"], mServer.Asked.Order());
        Assert.DoesNotContain(mLog.Lines, line => line.Contains("secret"));
    }

    (string Error, string Text) Ask(string name, eHttpMethod method = eHttpMethod.Get, int timeout = 60)
    {
        (string, string)? result = null;
        HttpHandler keep = info => result = (info.Error, info.ResultStr);
        if (method == eHttpMethod.Get)
            mHttp.Get($"{mServer.Root}/{name}", keep, eHttpResultType.String, timeout);
        else
            mHttp.Post($"{mServer.Root}/{name}", "form", keep, eHttpResultType.String, timeout);
        RunUntil(() => result != null);
        return result!.Value;
    }

    void RunUntil(Func<bool> condition) => Soon.Is(() =>
    {
        mHttp.OnUpdate(0);
        return condition();
    });
}
