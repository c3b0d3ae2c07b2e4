namespace Brenk;

/// <summary>Lets other clips of a cut scene lead it, too. Its names are those that the clips call.</summary>
public sealed class CutSceneTool : Behaviour
{
    static CommonCutSceneController? Scene => CommonCutSceneController.Instance;

    public void GuaYingXiong() => Scene?.GuaYingXiong();
    public void ZouLu() => Scene?.ZouLu();
    public void BiaoYan() => Scene?.BiaoYan();
    public void BiaoShangTai() => Scene?.BiaoYan();
    public void JieSu() => Scene?.FinishCutScene();
    public void DaiJi() => Scene?.DaiJi();
    public void DuiHua() => Scene?.DuiHua();
    public void DuiHuaHeZanTing() => Scene?.DuiHuaHeZanTing();
    public void ZanTing() => Scene?.ZanTing();
    public void YinCangQiTaYingXiong() => Scene?.YinCangQiTaYingXiong();
    public void YinCangShuiJing() => Scene?.HideEndPoint();
    public void XianShiShuiJing() => Scene?.ShowEndPoint();
}
