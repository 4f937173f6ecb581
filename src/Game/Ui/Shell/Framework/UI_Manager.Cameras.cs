namespace OrvelCore;

/// <content>The cameras of the scene, for windows that one of them alone shows.</content>
public sealed partial class UI_Manager
{
    private readonly Dictionary<string, Camera> _cameraRegisterDic_ = [];

    public void RefreshRegisterCamera()
    {
        _cameraRegisterDic_.Clear();
        foreach (var camera in World.Scenes.All.SelectMany(scene => scene.Roots).SelectMany(root => root.GetComponentsInChildren<Camera>()))
        {
            if (!_cameraRegisterDic_.TryAdd(camera.Object.Name, camera))
                Log.Error($"当前场景中存在同名Camera {camera.Object.Name},UI管理器中Camera注册异常");
        }
    }

    public bool IsCameraRegister(Camera camera) => _cameraRegisterDic_.ContainsValue(camera);

    public bool IsCameraRegister(string cameraName) => _cameraRegisterDic_.ContainsKey(cameraName);

    public Camera? GetRegisterCamera(string? name) => name == null ? null : _cameraRegisterDic_.GetValueOrDefault(name).OrNull();

    public Camera? GetDefaultRegisterCamera() => _cameraRegisterDic_.Values.FirstOrDefault(camera => camera.Exists());
}
