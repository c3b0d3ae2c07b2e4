-- Hears how a login has ended. Without accounts there is nothing to do: whoever plays is who he says.

LoginController = {}

function LoginController.SDKLoginResult(text) end
function LoginController.Logout(text) end
